using Client.Scenes.Fight;
using Sixfold.Game.FightLab;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>Moments of a fight that rarely come up just when you want to look at them.</summary>
public sealed partial class SceneGalleryBoard
{
    [ScriptWord("board", "POSITION: the scene Gallery_Board will open with this position, like 'board phase=battle turn=3 P1 S=3 | P2 S=3'")]
    public static IEnumerator SetPosition(ScriptPlayer p, ScriptLine line)
    {
        Position = line.Rest;
        yield break;
    }

    [ScriptWord("play", "COMMAND: on the scene Gallery_Board, runs a command until it has ended, like 'play Ride(4)'")]
    public static IEnumerator PlayCommand(ScriptPlayer p, ScriptLine line)
    {
        yield return CoReady();
        World.Find<SceneGalleryBoard>()!.Play(CommandText.Read(line.Rest));
        yield return CoReady();
    }

    [ScriptWord("cutin", "Ride|AnimationRide|Sentinel|Heal_6|Damege_6 [P1|P2]: on the scene Gallery_Board, starts a cut-in of that side's lead")]
    public static IEnumerator Cutin(ScriptPlayer p, ScriptLine line)
    {
        if (!Enum.TryParse<LayerCutin.Order>(line.Arg(0), out var order))
            throw new ScriptFailure($"there are {string.Join(", ", Enum.GetNames<LayerCutin.Order>())}");
        yield return CoReady();
        var model = World.Find<SceneGalleryBoard>()!.Model!;
        var player = model.Context.Players[line.Args.Contains("P2") ? 1 : 0];
        FightUtil.OpenCutin(model)?.SetupCutin(player, order, order == LayerCutin.Order.Heal_6 ? null : player.SpearheadUnit);
    }

    private static IEnumerator CoReady()
    {
        for (var left = 30.0; World.Find<SceneGalleryBoard>()?.IsDone != true; left -= Clock.RealDelta)
            if (left > 0) yield return null;
            else throw new ScriptFailure("the board isn't ready");
    }

    private void AddCutins(LayerCutin screen)
    {
        screen.Initialize([Model]);
        Model!.LoadedLayers[screen.Name] = screen;
    }
}
