using Client.Scenes.Menus;

namespace Client.Scenes.Adventure;

/// <summary>The volumes, which are those of the options. Once the dialog closes, they can no longer be moved.</summary>
public sealed class LayerAdventureSoundOption : LayerMenuDialogBase
{
    [Scene] public Control[] Selectables = [];

    public static Answer Open(StateStack s, IOpener from) =>
        WayIn.Dialog<LayerAdventureSoundOption>(s, from, new("Adventure_SoundOption", "Adventure_ScenarioViewer"));

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        (BackKeyId, CloseId) = (DialogButtonId.Button1, DialogButtonId.Button1);
        Open();
    }

    protected override StateStackResult StateInit_(StateStack s)
    {
        SetSelectables(true);
        return base.StateInit_(s);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (ClickedId != DialogButtonId.None) SetSelectables(false);
        return base.StateIdle_(s);
    }

    private void SetSelectables(bool usable)
    {
        foreach (var control in Selectables) control.Interactable = usable;
    }
}
