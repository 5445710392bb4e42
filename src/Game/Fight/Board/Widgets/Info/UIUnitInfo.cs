namespace Client.Scenes.Fight;

/// <summary>The details of the card that the player is looking at. In their own turn they can use its abilities from here.</summary>
public sealed partial class UIUnitInfo : UnitPanel<UnitContext>
{
    private const float High = 500, Usual = 420, Low = 346, Middle = 210;
    /// <summary>Where the picture and the text begin, and the room below the text: with tabs and a button, with a button, with neither.</summary>
    private const float PictureTop = 60, TextTop = 124, AboveTabs = 144, AboveButton = 84, Margin = 16, TwoLines = 48, ConditionMargin = 6;

    /// <summary>By the screen that shows the panel: its place, whether abilities can be used, whether conditions are shown.</summary>
    private static readonly Dictionary<UnitInfoMode, (float Y, bool Activatable, bool Conditions)> Modes = new()
    {
        [UnitInfoMode.Default] = (0, true, true),
        [UnitInfoMode.Mulligan] = (320, false, false),
        [UnitInfoMode.Soul] = (26, true, true),
        [UnitInfoMode.FieldP1] = (330, false, false),
        [UnitInfoMode.FieldP2] = (-327, false, false),
        [UnitInfoMode.MenuCircle] = (-192, false, false),
        [UnitInfoMode.MenuAutoAbility] = (330, false, false),
        [UnitInfoMode.ZoneView] = (330, true, true),
        [UnitInfoMode.MenuHand] = (330, false, false),
        [UnitInfoMode.MenuZone] = (330, false, false),
        [UnitInfoMode.AbilityMenuOption] = (330, false, false),
        [UnitInfoMode.Log] = (0, false, true),
        [UnitInfoMode.Battle] = (-345, false, true),
    };

    [Scene] public Transform? AbilityBase, Picture;
    [Scene] public Button? AbilityButton, ActivateButton;
    /// <summary>For a card with two abilities. The chosen one's tab is locked.</summary>
    [Scene] public Button[] AbilityTabs = [];
    [Scene] public SceneObject? ConditionBase;
    [Scene] public ScrollArea? ConditionRect;
    [Scene] public Label? ConditionLabel;
    /// <summary>For an ability that can't be used now, and for one that can.</summary>
    [Scene] public Color[] ActivateColors = [new(0.6f, 0.6f, 0.7f), new(1, 1, 1)];

    public UnitInfoMode Mode { get; private set; }
    public float YPosition { get; private set; } = Middle - Director.TargetScreenHeight / 2f;
    public bool ActivatableWithMode { get; private set; } = true;
    public bool ShouldShowCondition { get; private set; } = true;
    /// <summary>How a screen that has a panel of its own puts the card away.</summary>
    public Action? PutAway { get; set; }

    protected override UnitContext? UnitOf(UnitContext? item) => item;

    public void SetMode(UnitInfoMode value)
    {
        Mode = value;
        if (!Modes.TryGetValue(value, out var mode)) return;
        (ActivatableWithMode, ShouldShowCondition) = (mode.Activatable, mode.Conditions);
        SetBaseYPosition(mode.Y);
    }

    public void SetBaseYPosition(float y) => YPosition = y - Director.TargetScreenHeight / 2f + Middle;

    /// <summary>Shown from the next tick on; null hides it.</summary>
    public void SetUnitContext(UnitContext? unit)
    {
        Ask(unit);
        ActivateIndex = 0;
    }

    /// <summary>One press closes one thing, the uppermost.</summary>
    [SceneCall]
    private void OnPutAwayClicked()
    {
        if (Keyword?.Active == true) OnHideKeywordClicked();
        else if (PutAway != null) PutAway();
        // The lead unit's details and its soul are one view.
        else if (Mode == UnitInfoMode.Soul) Model!.OnMenuButtonClicked(MenuButtonId.Exit);
        else
        {
            Model!.SelectCard(null);
            Model.BrowseCard(null, Mode);
        }
    }

    protected override void Place()
    {
        if (Base != null) Base.AnchoredPosition = Base.AnchoredPosition with { Y = YPosition };
    }

    protected override void Apply()
    {
        var unit = RequestUnit;
        var canActivate = OfferAbilities(unit);
        if (!UnitContext.IsValid(unit)) return;
        var height = canActivate ? High : Mode is UnitInfoMode.Battle or UnitInfoMode.FieldP2 or UnitInfoMode.MenuCircle ? Low : Usual;
        Base?.Resize(Base.Size.X, height);
        Arrange(height, canActivate && Abilities.Length > 1 ? AboveTabs : Abilities.Length > 0 ? AboveButton : Margin);
        Place();
        var abilities = Enumerable.Range(0, Math.Max(1, unit.AbilityCount)).Select(i => GameData.GetAbilityText(unit.GetAbilityIdAtIndex(i), true) + "\n");
        Describe(unit, unit.NameWithTag, string.Concat(abilities));
        var conditions = unit.GetConditionText();
        GameHelper.SetActive(ConditionBase, ShouldShowCondition && conditions != "");
        Fill(ConditionLabel, ConditionRect, conditions);
        if (ConditionLabel != null)
            ConditionBase?.Transform.Resize(ConditionBase.Transform.Size.X, Math.Min(TwoLines, ConditionLabel.PreferredSize.Y) + 2 * ConditionMargin);
    }

    /// <summary>The picture is as tall as a low panel allows; the text gets the rest. For a soul, the card itself is shown above the panel instead.</summary>
    private void Arrange(float height, float below)
    {
        if (Picture == null || AbilityBase == null) return;
        var scale = Math.Min(1, (height - PictureTop - Math.Min(below, AboveButton)) / Picture.Size.Y);
        Picture.LocalScale = new(scale);
        GameHelper.SetActive(Picture, Mode != UnitInfoMode.Soul);
        var width = Base!.Size.X - 3 * Margin - (Mode == UnitInfoMode.Soul ? -Margin : Picture.Size.X * scale) + 2;
        ClanBase?.Transform.Resize(width, ClanBase.Transform.Size.Y);
        AbilityBase.Resize(width, height - TextTop - below);
        AbilityLabel?.Transform.Resize(width - 14, AbilityLabel.Transform.Size.Y);
    }
}
