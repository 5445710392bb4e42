namespace Client.Scenes.Fight;

/// <summary>Asks for one of two options. Shows the cards concerned, and answers 1 or 2.</summary>
public sealed class LayerChooseOption : LayerChooseBase
{
    private const float Scale = 0.9f;

    [Scene] public ScrollArea? Cards;
    [Scene] public Button[] OptionButtons = [];
    [Scene] public Label[] OptionLabels = [];

    private UnitContext[] _units = [];
    private string[] _texts = [];
    private Action<int> _onChosenDelegate = _ => { };
    private Func<int> _autoResolverDelegate = () => 1;

    protected override UnitInfoMode InfoMode => UnitInfoMode.AbilityMenuOption;

    public void Setup(UnitContext[] units, string caption, string[] options, Action<int> onChosen, Func<int> autoResolver, AbilityContext? ability) =>
        (_units, CaptionTemplate, _texts, _onChosenDelegate, _autoResolverDelegate, Ability) = (units, caption, options, onChosen, autoResolver, ability);

    protected override void Open()
    {
        foreach (var unit in _units) Copies.NewCardIs2DAddCopy(unit, Cards?.Content)?.DispTotalPower(true);
        CardRow.Lay(Cards, Copies.CopyCards, Scale, 1);
        if (CaptionTemplate != "" && CaptionLabel != null) CaptionLabel.Text = CaptionTemplate;
        foreach (var (i, button) in OptionButtons.Index())
        {
            GameHelper.SetActive(button, i < _texts.Length);
            if (i < _texts.Length) OptionLabels[i].Text = _texts[i];
        }
    }

    protected override void Resolve() => _onChosenDelegate(_autoResolverDelegate());

    protected override bool Choose(StateStack s)
    {
        var option = Model!.SelectedMenuButtonId switch { MenuButtonId.FirstOption => 1, MenuButtonId.SecondOption => 2, _ => 0 };
        if (option != 0) _onChosenDelegate(option);
        else if (!IsTouchingPanel) BrowseTapped(GetCardNodesAtNativePosition());
        return option != 0;
    }
}
