using Client.Scenes.Fight;

namespace Client.Scenes.Matchmaker;

/// <summary>One player's panel: name, deck, its cards, and whether and how the computer plays.</summary>
public sealed class UIPlayerSettings : Component, IModelReceptor<ModelMatchmaker>
{
    /// <summary>0 = the player at this machine.</summary>
    [Scene] public int Index;
    [Scene] public Label? UserNameLabel, DeckNameLabel;
    [Scene] public Toggle? CpuToggle, ShuffleToggle, ShowHandToggle;
    [Scene] public Button? DeckSelectButton;
    [Scene] public SceneObject? DecidedMark;
    [Scene] public UnitViewer? Viewer;

    public ModelMatchmaker? Model { get; private set; }
    public SettingData.Player? Player { get; private set; }
    public LayerSettings.Mode Mode { get; set; }

    public bool CpuToggleValue => CpuToggle?.Value == true;
    public bool ShuffleToggleValue => ShuffleToggle?.Value == true;
    public bool ShowHandToggleValue => ShowHandToggle?.Value == true;

    public void SetModel(ModelMatchmaker? model)
    {
        (Model, Player) = (model, model?.Players[Index]);
        Apply();
    }

    public void Apply()
    {
        if (Player == null) return;
        if (UserNameLabel != null) UserNameLabel.Text = Player.UserName;
        if (DeckNameLabel != null) DeckNameLabel.Text = GameData.GetLocalizedText(Player.DeckName);
        Viewer?.SetDeckItems(Player.DeckItems);
    }

    public void Tick()
    {
        if (Viewer == null || Player == null) return;
        if (CpuToggle != null) CpuToggle.Value = Player.IsCpu;
        if (ShuffleToggle != null) ShuffleToggle.Value = Player.ShouldShuffle;
        if (ShowHandToggle != null) ShowHandToggle.Value = Player.ShouldShowHand;
        if (DeckSelectButton != null)
        {
            DeckSelectButton.Object.Active = Mode == LayerSettings.Mode.Single || Index == 0;
            DeckSelectButton.Interactable = !Player.Decided;
        }

        GameHelper.SetActive(DecidedMark, Player.Decided);
        Viewer.Tick();
    }
}
