using Client.Scenes.Fight;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>Opens the screens on which players look at cards, including those that no button leads to.</summary>
public sealed partial class SceneGalleryBoard
{
    [ScriptWord("look", "SCREEN [P1|P2] [PILE]: on the scene Gallery_Board, opens a view of a fight, like 'look Fight_ZoneView P2 Drop'")]
    public static IEnumerator Look(ScriptPlayer p, ScriptLine line)
    {
        var board = World.Find<SceneGalleryBoard>();
        if (board?.IsReady != true) throw new ScriptFailure("the board isn't there");
        SceneLayerBase? view = null;
        if (!Enum.TryParse(line.Args[^1], out OverlayId pile)) pile = OverlayId.None;
        board.Look(line.Arg(0), line.Args.Contains("P2") ? 1 : 0, pile, screen => view = screen);
        for (var left = 10.0; view == null; left -= Clock.RealDelta)
            if (left > 0) yield return null;
            else throw new ScriptFailure($"{line.Arg(0)} doesn't open");
        for (var left = 0.5; left > 0; left -= Clock.RealDelta) yield return null;
    }

    public void Look(string screen, int player, OverlayId pile, Action<SceneLayerBase>? opened = null) =>
        SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(Fsm, "scenes/fight", screen, loaded =>
        {
            var view = (LayerFightBase)loaded!;
            if (view is LayerViewBase) Model!.EnqueueOverlay(new(view, Model.Context.Players[player], pile));
            else
            {
                view.Initialize([Model, Model!.Context.Players[player]]);
                PushLayer(view);
                Model.SetFocusLayer(view);
            }

            opened?.Invoke(view);
        });
}
