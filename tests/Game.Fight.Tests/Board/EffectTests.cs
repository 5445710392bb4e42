using Client.Scripts;
using Plinth.Utility;

namespace Sixfold.Tests.Fight.Board;

public class EffectTests
{
    private static readonly string[] OnCards = ["spearhead_bottom", "rearguard_bottom", "heal_zone", "heal_card", "reform", "power_buff"];
    private static readonly string[] Blows = ["attack_cut", "attack_fold", "attack_flame"];
    private static readonly string[] Particles = ["guard", "critical", "trigger_p1_heal", "trigger_p2_critical"];

    /// <summary>Fights wait for effects, so they must end even when nobody sees them, and be repeatable.</summary>
    [Theory]
    [InlineData(1, 150)]
    [InlineData(2, 76)]
    public void Every_effect_ends_by_itself(float speed, int frames)
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        board.Model.Context.SetAutoMode(true);
        board.Model.Context.SetAutoSpeed(speed);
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
            }), .. Blows.Select(name =>
            {
                var blow = VFXHelper.NewVFX<VFXAttackObject>(board.Model, name)!;
                blow.Setup(board.Model, card, board.P2.GetCircleCardAt(CircleId.S));
                blow.Transform.SetParent(parent, keep: false);
                GameHelper.SetActive(blow, true);
                return blow;
            })];
            GlintController[] glints = [.. Particles.Select(name => VFXHelper.FireGlint(board.Model, name)!)];
            foreach (var glint in glints) glint.Transform.SetParent(parent, keep: false);
            Assert.All(effects, effect => Assert.True(effect.Object.Active && effect.IsBlockFightState));
            board.Stage.Frames(frames);
            Assert.All(effects, effect => Assert.False(effect.Object.Active, $"{effect.Object.Name} doesn't end"));
            Assert.All(glints, glint => Assert.True(glint == null, "particles stay"));
        }
    }

    /// <summary>The game finds them by these names.</summary>
    [Fact]
    public void Every_effect_has_a_template()
    {
        string[] names =
        [
            .. OnCards, .. Blows, .. Particles, "boost_up", "damage_shield", "ability_ui", "drop_smoke", "draw_rrr", "ability", "stand", "counter_blast", "counter_charge",
            .. from side in (int[])[1, 2] from kind in (string[])["critical", "draw", "stand", "heal", "heal_unexploded"] select $"trigger_p{side}_{kind}",
        ];
        var board = new BoardStage("P1 S=3 | P2 S=3");
        Assert.All(names, name => Assert.True(board.Model.ContainsPrefab(name), name));
        foreach (var name in (string[])["restraint-end", "paralyze-start", "grant-ability"])
            Assert.True(Plinth.AssetBundles.AssetBundleManager.ContainsInManifest("vfx/others/" + name), name);
    }

    [Theory]
    [InlineData(CircleId.R1, CircleId.S, 1)]
    [InlineData(CircleId.R1, CircleId.R2, 2)]
    [InlineData(CircleId.R1, CircleId.R3, 2)]
    [InlineData(CircleId.R1, CircleId.R4, 1)]
    [InlineData(CircleId.R1, CircleId.R5, 3)]
    [InlineData(CircleId.S, CircleId.S, 0)]
    public void Lines_are_as_long_as_needed(CircleId source, CircleId target, int length) =>
        Assert.Equal(length, (int)VFXAbility3120301111Object.ToSoulType(source, target));

    [Theory]
    [InlineData(TimelineWrap.None, true, false)]
    [InlineData(TimelineWrap.Hold, true, true)]
    [InlineData(TimelineWrap.Loop, true, true)]
    [InlineData(TimelineWrap.Loop, false, false)]
    public void An_effect_that_never_lets_go_is_refused(TimelineWrap wrap, bool holds, bool refused)
    {
        _ = new Stage();
        var effect = new SceneObject("Effect").Add<VFXCardObject>();
        (effect.Timeline, effect.IsBlockFightState) = (effect.Object.Add<TimelinePlayer>(), holds);
        effect.Timeline.Wrap = wrap;
        Assert.Equal(refused, EffectsLetGo.Holds(effect));
    }

    [Fact]
    public void A_missing_effect_is_left_out()
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        Assert.Null(VFXHelper.FireGlint(board.Model, "nothing"));
        Assert.Null(VFXHelper.NewVFX<VFXCardObject>(board.Model, "nothing"));
    }

    /// <summary>Otherwise the whole game would stay slow.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Time_goes_on_after_a_blow(bool boardGoes)
    {
        var board = new BoardStage("P1 S=3 | P2 S=3");
        var (offence, defence) = (board.P1.GetCircleCardAt(CircleId.S)!, board.P2.GetCircleCardAt(CircleId.S)!);
        board.Model.Context.AttackContext.SetOffenceId(offence.Unit!.UniqueId);
        board.Model.Context.AttackContext.SetDefenceId(defence.Unit!.UniqueId);
        Assert.False(FightUtil.BlowLands(board.Model, offence));
        Assert.True(FightUtil.BlowLands(board.Model, defence));
        Assert.InRange(Clock.Scale, 0.001f, 0.1f);
        if (boardGoes) World.Destroy(board.Model.MainLayerContext!.Litter!.Object);
        board.Stage.Frames(boardGoes ? 1 : 10);
        Assert.Equal(1, Clock.Scale);
    }
}
