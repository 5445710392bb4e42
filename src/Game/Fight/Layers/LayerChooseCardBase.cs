using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>How many cards a choice takes.</summary>
public enum AdoptionType
{
    ForceMax = 0, AllowUntil = 1, RandomMax = 2, NeedMax = 3,
}

/// <summary>A question about cards. They are numbered in the order in which they are chosen; the button "OK" ends it.</summary>
public abstract class LayerChooseCardBase : LayerChooseBase
{
    private const string PrefabName = "NumIcon", Enough = "ＯＫを押す";

    [Scene] public Button? DecideButton;

    private readonly List<UISelectedCardNum> _numIcons = [];

    public List<CardNodes> ChoosingCards { get; } = [];
    public UnitContext[] ChoosingUnits => [.. ChoosingCards.Select(card => card.Unit!)];
    public int MaxCount { get; private set; } = 1;
    public AdoptionType Adoption { get; private set; }
    public Func<UnitContext, bool> IsSelectableDelegate { get; private set; } = _ => false;
    public Func<UnitContext[]> AutoResolverDelegage { get; private set; } = () => [];
    public Action<UnitContext[]> OnChosenDelegate { get; private set; } = _ => { };

    /// <summary>How far the number is above its usual place on a card.</summary>
    protected virtual float NumberRise => 0;
    protected bool HasEndedChosen => Adoption != AdoptionType.RandomMax && ChoosingCards.Count == MaxCount;

    public void Setup(Func<UnitContext, bool> isSelectable, Func<UnitContext[]> autoResolver, Action<UnitContext[]> onChosen, Action? onCancel, string caption,
        int maxCount, AdoptionType adoption, AbilityContext? ability)
    {
        (IsSelectableDelegate, AutoResolverDelegage, OnChosenDelegate, OnCancelDelegate) = (isSelectable, autoResolver, onChosen, onCancel);
        (CaptionTemplate, MaxCount, Adoption, Ability) = (caption, maxCount, adoption, ability);
    }

    protected override void Resolve() => OnChosenDelegate(AutoResolverDelegage());

    protected override void InitLayerContext()
    {
        base.InitLayerContext();
        UpdateDecideButton();
        GameHelper.SetActive(DecideButton, true);
        Place(DecideButton);
        UpdateCaption();
    }

    protected override void Close()
    {
        while (_numIcons.Count > 0) HideNumIconAtIndex(0);
        ChoosingCards.Clear();
    }

    protected override bool Choose(StateStack s)
    {
        if (Model!.SelectedMenuButtonId != MenuButtonId.Decide)
        {
            if (Gesture != null && !IsTouchingPanel) ReadTouch(GetCardNodesAtNativePosition());
            return false;
        }

        OnChosenDelegate(ChoosingUnits);
        return true;
    }

    /// <summary>A tap reads a card and chooses it.</summary>
    protected virtual void ReadTouch(CardNodes? card)
    {
        BrowseTapped(card);
        if (!Tapped || card?.Unit is not { } unit || !IsSelectableDelegate(unit)) return;
        UpdateChoosingCards(card);
        UpdateDecideButton();
        UpdateCaption();
    }

    /// <summary>A single choice moves to the new card; a full list of several stays.</summary>
    protected virtual void UpdateChoosingCards(CardNodes card)
    {
        if (ChoosingCards.Contains(card))
        {
            Drop(card);
            return;
        }

        if (MaxCount == 1 && ChoosingCards.Count == 1) Drop(ChoosingCards[0]);
        if (ChoosingCards.Count < MaxCount) Take(card);
    }

    protected void Take(CardNodes card)
    {
        card.Select();
        card.GlowOn(CardGlowType.Normal);
        ChoosingCards.Add(card);
        SoundManager.PlayCommon("decide_small");
        ShowNumIcon(card);
    }

    /// <summary>A single card needs no number.</summary>
    private void ShowNumIcon(CardNodes card)
    {
        var number = MaxCount == 1 ? null : Model!.NewObjectAsComponent<UISelectedCardNum>(PrefabName);
        if (number == null) return;
        GameHelper.SetActive(number, true);
        number.SetUp(card, ChoosingCards.Count, NumberRise);
        _numIcons.Add(number);
    }

    protected void Drop(CardNodes card)
    {
        var index = ChoosingCards.IndexOf(card);
        card.Deselect();
        card.GlowOff();
        ChoosingCards.RemoveAt(index);
        SoundManager.PlayCommon("cancel");
        if (index >= _numIcons.Count) return;
        HideNumIconAtIndex(index);
        foreach (var (i, number) in _numIcons.Index()) number.SetUp(ChoosingCards[i], i + 1, NumberRise);
    }

    protected void UpdateDecideButton()
    {
        if (DecideButton != null && Adoption != AdoptionType.RandomMax)
            DecideButton.Interactable = Adoption == AdoptionType.AllowUntil ? ChoosingCards.Count > 0 : ChoosingCards.Count == MaxCount;
    }

    protected void UpdateCaption()
    {
        if (CaptionLabel == null) return;
        var count = ChoosingCards.Count;
        CaptionLabel.Text = GameData.GetFixedText(count == MaxCount && count != 1
            ? Enough
            : CaptionTemplate.Replace("{0}", NumberTextHelper.ToFullWidth(count + 1), StringComparison.Ordinal));
    }

    private void HideNumIconAtIndex(int index)
    {
        GameHelper.SetParentAndResetSRT(_numIcons[index].Transform, Model!.ObjectFolder);
        Model.DelObject(_numIcons[index].Object);
        _numIcons.RemoveAt(index);
    }
}
