using Client.Scenes.Fight;

namespace Sixfold.Game.Demo.Gallery;

/// <summary>Opens the screens that ask players something, as the fight scene does.</summary>
public sealed partial class SceneGalleryBoard
{
    private string? _chosen;

    /// <summary>The player's choice; null while the screen is open, empty if it closed without an answer.</summary>
    public string? Answer { get; private set; }

    public void Ask(string name)
    {
        var question = MadeUpQuestions.All[name];
        Answer = _chosen = null;
        Model!.Context.SetTurnProgress(name == "mulligan" ? TurnProgressId.Mulligan_Select : TurnProgressId.MainPhase_Playable);
        SharedStateDelegates.PushStateLoadAdditiveSceneFromAssetBundle(Fsm, "scenes/fight", question.Screen, loaded =>
        {
            var screen = (LayerFightBase)loaded!;
            screen.Initialize([Model, Model!.Context.P1]);
            question.Ask(screen, Model, answer => _chosen = answer);
            if (screen is not LayerMulligan) PushLayer(screen);
            Model.SetFocusLayer(screen);
            Fsm.Push(CoWait(screen));
        });
    }

    private IEnumerator CoWait(SceneLayerBase screen)
    {
        while (Model!.FocusedLayer == screen) yield return null;
        Answer = _chosen ?? (screen is LayerMulligan { MulliganCommand: var command } ? string.Join(' ', command.SelectedIds) : "");
        Log.Info($"answer: {Answer}");
    }
}
