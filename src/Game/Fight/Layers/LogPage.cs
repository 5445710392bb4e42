namespace Client.Scenes.Fight;

/// <summary>The page "What happened": the fight's history, the cards in it, and what its signs mean. The menu and the log screen share it.</summary>
public sealed class LogPage : Component
{
    [Scene] public LogViewer? Viewer;
    [Scene] public Transform? Legend;
    /// <summary>Dims the lines behind a card's details.</summary>
    [Scene] public SceneObject? Overlay;
    /// <summary>Where the details of a card appear.</summary>
    [Scene] public Transform? Details;
    /// <summary>P1's, P2's.</summary>
    [Scene] public Transform[] FighterForms = [];

    private readonly CardCopies _details = new();
    private readonly FighterFigures _figures = new();
    private ModelFight? _model;

    public void Open(ModelFight model)
    {
        _model = model;
        _details.SetModel(model);
        _details.ShowPanel(Details);
        if (_details.UnitInfo != null) _details.UnitInfo.PutAway = () => BrowseUnit(null);
        _figures.Show(model, FighterForms);
        Viewer?.Open(model);
        GameHelper.SetActive(Legend, false);
        BrowseUnit(null);
    }

    /// <summary>Reads one tick of the player's input. False: the player leaves the page.</summary>
    /// <param name="dt">The frame's time.</param>
    /// <param name="isBeside">The player tapped outside a card's details: a line changes them, anything else puts them away.</param>
    public bool Read(float dt, bool isBeside)
    {
        // A fight may end in the very frame in which the page opens.
        if (_model == null) return false;
        _details.Tick(dt, () => Viewer?.Refresh());
        var chosen = Viewer?.TakeSelected();
        if (chosen != null || isBeside) BrowseUnit(chosen);
        var pressed = _model.SelectedMenuButtonId;
        if (pressed == MenuButtonId.LogInfo) GameHelper.SetActive(Legend, true);
        if (pressed != MenuButtonId.Exit) return true;
        if (Legend == null || !Legend.Object.Active) return false;
        GameHelper.SetActive(Legend, false);
        // One press closes one thing, even on a screen that ticks twice a frame.
        _model.ResetMenuButtonId();
        return true;
    }

    public void Close()
    {
        if (_model == null) return;
        _details.HidePanel();
        _figures.Clear();
        _model = null;
    }

    [SceneCall] private void OnMenuButtonClicked(MenuButtonId value) => _model?.OnMenuButtonClicked(value);

    private void BrowseUnit(UnitContext? unit)
    {
        _details.UnitInfo?.SetMode(UnitInfoMode.Log);
        _details.UnitInfo?.SetUnitContext(unit);
        GameHelper.SetActive(Overlay, unit != null);
    }
}
