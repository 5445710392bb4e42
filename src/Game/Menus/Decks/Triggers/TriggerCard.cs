using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>A page of names whose triggers are to be chosen.</summary>
/// <param name="choose">Receives the card and its new trigger.</param>
public sealed class TriggerCardRecord(ModelCard[] cards, IllustKit? illustKit, Action<ModelCard, TriggerId> choose) : CircularRecordMenu
{
    public const int TriggerCardCount = 4;

    public ModelCard[] Cards { get; } = cards;
    public IllustKit? IllustKit { get; } = illustKit;
    public Action<ModelCard, TriggerId> Choose { get; } = choose;
}

/// <summary>A page of names in sight.</summary>
public sealed class TriggerCardEntity : CircularEntityMenu
{
    [Scene] private TriggerCard[] _triggerCards = [];

    /// <summary>The card that was tapped.</summary>
    public ModelCard? SelectedCard { get; private set; }

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not TriggerCardRecord page) return;
        foreach (var (i, view) in _triggerCards.Index()) view.Setup(page.Cards.ElementAtOrDefault(i), page);
    }

    [SceneCall]
    private void OnSelectedCard(int place)
    {
        SelectedCard = (Record as TriggerCardRecord)?.Cards.ElementAtOrDefault(place);
        OnSelected();
    }
}

/// <summary>A name, its number of copies in the deck, and its four triggers.</summary>
public sealed class TriggerCard : Component
{
    [Scene] private MenuCard? _menuCard;
    [Scene] private Label? _countLabel, _nameLabel;
    [Scene] private TriggerSetArea? _triggerSetArea;

    public void Setup(ModelCard? card, TriggerCardRecord page)
    {
        GameHelper.SetActive(this, card != null);
        if (card == null) return;
        _menuCard!.Setup(card, page.IllustKit);
        _menuCard.SetGrayout(!card.Possess);
        (_countLabel!.Text, _nameLabel!.Text) = ($"{card.Count}", card.Name);
        _triggerSetArea!.OnSelectCallback = null;
        _triggerSetArea.SetClickedId(card.Trigger);
        _triggerSetArea.OnSelectCallback = trigger =>
        {
            page.Choose(card, trigger);
            _menuCard.RequestApply();
        };
    }
}
