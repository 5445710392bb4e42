using Client.Scripts;
using Plinth.Utility;

namespace Sixfold.Tests.Fight.Board;

public class EffectTests
{
    private static readonly string[] OnCards = ["spearhead_bottom", "rearguard_bottom", "heal_zone", "heal_card", "reform", "power_buff"];
    private static readonly string[] Particles = ["attack_cut", "attack_fold", "attack_flame", "guard", "critical", "trigger_p1_heal", "trigger_p2_critical"];

    /// <summary>Fights wait for effects, so they end also where nobody sees them, and can be shown again.</summary>
    [Fact]
    public void Every_effect_ends_by_itself()
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        var card = board.P1.GetCircleCardAt(CircleId.S)!;
        var hidden = new SceneObject("Hidden") { Active = false };
        foreach (var parent in (Transform?[])[null, hidden.Transform, null])
        {
            VFXObjectBase[] effects = [.. OnCards.Select(name =>
            {
                var effect = VFXHelper.NewVFX<VFXCardObject>(board.Model, name)!;
                effect.Setup(board.Model, card);
                if (effect is not VFXReformObject) effect.Transform.SetParent(parent, keep: false);
                GameHelper.SetActive(effect, true);
                return effect;
            })];
            GlintController[] glints = [.. Particles.Select(name => VFXHelper.FireGlint(board.Model, name)!)];
            foreach (var glint in glints) glint.Transform.SetParent(parent, keep: false);
            Assert.All(effects, effect => Assert.True(effect.Object.Active && effect.IsBlockFightState));
            board.Stage.Frames(150);
            Assert.All(effects, effect => Assert.False(effect.Object.Active, $"{effect.Object.Name} doesn't end"));
            Assert.All(glints, glint => Assert.True(glint == null, "particles stay"));
        }
    }

    [Fact]
    public void A_missing_effect_is_left_out()
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        Assert.Null(VFXHelper.FireGlint(board.Model, "nothing"));
        Assert.Null(VFXHelper.NewVFX<VFXCardObject>(board.Model, "nothing"));
    }
}
