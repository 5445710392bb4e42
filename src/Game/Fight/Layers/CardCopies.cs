namespace Client.Scenes.Fight;

/// <summary>A screen over the board that shows copies of its cards.</summary>
internal interface IShowsCopies
{
    CardCopies Copies { get; }
}

/// <summary>
/// The cards of a screen over the board, and the panel with the details of one. They are copies: the board's own cards stay where they are.
/// </summary>
public sealed class CardCopies
{
    private ModelFight? _model;

    /// <summary>The screen's own tree, in which the panel moves even while the scene waits.</summary>
    public TaskManager RootTask { get; } = new();
    public List<CardNodes> CopyCards { get; } = [];
    public UIUnitInfo? UnitInfo { get; private set; }
    public CardNodes? BrowsingCard { get; private set; }

    public void SetModel(ModelFight? model) => _model = model;

    public void Tick(float dt, Action layer)
    {
        RootTask.OnEnterFrame();
        RootTask.Tick(dt);
        layer();
        RootTask.OnLeaveFrame();
    }

    public CardNodes? NewCardIs2DAddCopy(UnitContext? unit, Transform? parent) => NewCardIs2DCopy(unit, parent, default);

    public CardNodes? NewCardIs2DCopy(UnitContext? unit, Transform? parent, Vector3 at)
    {
        var card = _model?.NewCard(unit);
        if (card == null) return null;
        CopyCards.Add(card);
        if (!card.IsDrawn) return card;
        card.SetAs2D(GameHelper.UILayer);
        GameHelper.SetParentAndResetSRT(card.Transform, parent);
        card.Transform.AnchoredPosition = at;
        return card;
    }

    /// <summary>Makes a card and lays it on one of the screen's own circles, which ticks from now on.</summary>
    public CardNodes? NewCardAndSetup(UnitContext? unit, CircleController circle)
    {
        RootTask.Append(circle);
        circle.ResetGlowAmount();
        var card = NewCardIs2DAddCopy(unit, circle.CardSlot);
        if (card == null) return null;
        card.SetForm(CardForm.Simple, apply: true);
        circle.SetCard(card);
        circle.SyncCardTransform(card);
        return card;
    }

    public void Leave(CircleController circle)
    {
        circle.SetCard(null);
        RootTask.Remove(circle);
    }

    public void Clear()
    {
        foreach (var card in CopyCards) _model?.DelCard(card);
        CopyCards.Clear();
    }

    public void ShowPanel(Transform? parent)
    {
        UnitInfo = _model?.NewUnitInfo();
        if (UnitInfo == null) return;
        UnitInfo.PutAway = () => Browse(null, UnitInfo.Mode);
        RootTask.Append(UnitInfo);
        var frame = UnitInfo.Transform.Parent!;
        GameHelper.SetParentAndResetSRT(frame, parent);
        GameHelper.SetActive(frame, true);
    }

    public void HidePanel()
    {
        BrowsingCard = null;
        if (UnitInfo == null) return;
        RootTask.Remove(UnitInfo);
        // At once: the next screen uses the same panel, and this one may not tick again.
        RootTask.OrganizeNodes();
        _model?.DelUnitInfo(UnitInfo);
        UnitInfo = null;
    }

    public void Browse(CardNodes? card, UnitInfoMode mode)
    {
        BrowsingCard = card;
        UnitInfo?.SetMode(mode);
        UnitInfo?.SetUnitContext(card == null ? null : card.Unit);
    }

    /// <summary>What a tap does: it shows a card's details, or puts them away if they are already shown.</summary>
    public void Toggle(CardNodes? card, UnitInfoMode mode) => Browse(card == BrowsingCard ? null : card, mode);
}
