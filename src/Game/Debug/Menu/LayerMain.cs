using Client.Scenes.Title;
using Server.Common;

namespace Client.Scenes.DebugMenu;

/// <summary>The developers' start screen: pages of buttons that lead to any scene and every debug screen.</summary>
public sealed partial class LayerMain : SceneLayer<ModelDebugMenu>
{
    /// <summary>The screen's widgets, lent to the model while it is shown.</summary>
    public sealed class Context
    {
        [Scene] public Canvas? CanvasOverlay;
        [Scene] public HSnapScrollRect? ScrollView;
        [Scene] public Label? LabelEnvironment, LabelUserId, FriendUserId;
        [Scene] public Button? ButtonLogin;
        [Scene] public Toggle? TutorialToggle, AutoDownloadToggle;
        [Scene] public Label? TutorialStep;
    }

    [Scene] private Context _context = new();

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        Fsm.Init(SqStateIdle);
    }

    public override void SetModel(SceneModel? model)
    {
        Model?.SetMainMenuContext(null);
        base.SetModel(model);
        Model?.SetMainMenuContext(_context);
        if (_context.LabelEnvironment != null) _context.LabelEnvironment.Text = OneLine(Director.EnvironmentName);
        if (Model == null) return;
        _context.TutorialToggle?.Value = DebugOptions.TutorialEnabled;
        _context.AutoDownloadToggle?.Value = DebugOptions.AutoDownloadEnabled;
        ShowTutorialStep();
    }

    public override void OnTickFrame()
    {
        ShowTutorialStep();
        var loggedIn = GameData.IsLoggedIn;
        if (_context.ButtonLogin != null) _context.ButtonLogin.Interactable = !loggedIn;
        if (loggedIn && gv.Instance?.My is { } my)
        {
            if (_context.LabelUserId != null) _context.LabelUserId.Text = $"UserId : {my.Id:000,000,000}";
            if (_context.FriendUserId != null) _context.FriendUserId.Text = $"FriendId : {my.FriendId:000,000,000}";
        }

        base.OnTickFrame();
    }

    [SceneCall] private void OnButtonClicked(DebugMenuButtonId id) => Model?.SetButtonId(id);
    [SceneCall] private void OnTransitionButtonClicked(string scene) => Model?.SetNextScene(scene, overwrite: false);
    [SceneCall] private void OnOpenLayerButtonClicked(string screen) => Model?.RequestOpenLayer(screen);
    [SceneCall] private void OnTutorialEnableChanged(bool value) => DebugOptions.TutorialEnabled = value;
    [SceneCall] private void OnAutoDownloadEnableChanged(bool value) => DebugOptions.AutoDownloadEnabled = value;
    [SceneCall] private void OnPageButtonClicked(int page) => Model?.SetPage(page);

    [SceneCall]
    private void OnChangeEnvironmentButtonClicked(int index)
    {
        if (Model?.ButtonId <= DebugMenuButtonId.TutorialStep) (Model.ButtonId, Model.ButtonArg) = (DebugMenuButtonId.ChangeEnv, index);
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (Model == null) return StateStackResult.Yield;
        switch (Model.ButtonId)
        {
            case DebugMenuButtonId.Transition: Model.SetNextScene(Model.NextScene, overwrite: true); break;
            case DebugMenuButtonId.OpenLayer: Open<SceneLayerBase>(s, Model.OpenLayer); break;
            case DebugMenuButtonId.ClearCache: s.Push(SqStateClearCache(s)); break;
            case DebugMenuButtonId.Title: Model.SetNextScene("Title", overwrite: true); break;
            case DebugMenuButtonId.Login: s.Push(SqStateLogin(s)); break;
            case DebugMenuButtonId.Backend: Open<LayerBackend>(s, "Title_Backend"); break;
            case DebugMenuButtonId.TutorialStep: Open<LayerTutorialStep>(s, "DebugMenu_TutorialStep"); break;
            case DebugMenuButtonId.DeletePrefs: s.Push(SqStateDeletePrefs(s)); break;
            case DebugMenuButtonId.ChangeEnv: s.Push(SqStateChangeEnv(s, Model.ButtonArg)); break;
        }

        Model.ResetButtonId();
        return StateStackResult.Yield;
    }

    /// <summary>One bit per step, the first one last.</summary>
    private void ShowTutorialStep()
    {
        var bits = Convert.ToString(DebugOptions.GetTutorialStep, 2).PadLeft(64, '0');
        if (_context.TutorialStep != null) _context.TutorialStep.Text = string.Join('\n', bits.Chunk(16).Select(line => new string(line)));
    }

    private static string OneLine(string? text) => text?.ReplaceLineEndings("") ?? "";
}
