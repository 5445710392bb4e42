using Client.Scripts;

namespace Client.Scenes.DebugMenu;

/// <summary>Buttons file requests here; the main screen carries them out on its next tick.</summary>
public sealed class ModelDebugMenu : SceneModel
{
    public LayerMain.Context? MainMenuContext { get; set; }
    public DebugMenuButtonId ButtonId { get; set; }
    public int ButtonArg { get; set; }
    /// <summary>The scene to go to: once it is set, this one leaves.</summary>
    public string NextScene { get; set; } = "";
    public string OpenLayer { get; set; } = "";
    public IllustKit? IllustKit { get; set; }

    public HSnapScrollRect? ScrollView => MainMenuContext?.ScrollView;
    public bool InTransition => NextScene != "";
    public int CurrentPage => ScrollView?.CurrentPage ?? 0;
    public static DateTime CurrentDate => Director.CurrentTime;

    /// <summary>"Exit" stands for the scene from which the player came.</summary>
    public void SetNextScene(string name, bool overwrite)
    {
        if (!overwrite && ButtonId != DebugMenuButtonId.None) return;
        ButtonId = DebugMenuButtonId.Transition;
        NextScene = name != "Exit" ? name : Director.PrevScene is "" or SharedStateDelegates.BootUp ? nameof(DebugMenu) : Director.PrevScene;
    }

    public void SetButtonId(DebugMenuButtonId id, int arg = 0)
    {
        if (id > ButtonId) (ButtonId, ButtonArg) = (id, arg);
    }

    public void RequestOpenLayer(string name)
    {
        if (ButtonId == DebugMenuButtonId.None) (ButtonId, OpenLayer) = (DebugMenuButtonId.OpenLayer, name);
    }

    public void ResetButtonId() => (ButtonId, ButtonArg) = (DebugMenuButtonId.None, 0);
    public void SetPage(int page) => ScrollView?.ApplyPageChange(page);
    public void SetMainMenuContext(LayerMain.Context? context) => MainMenuContext = context;
}
