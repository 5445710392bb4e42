using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>A card of the opened pack, face down until it is stroked.</summary>
public sealed class PackCard : Component
{
    /// <summary>The rarer a card is, the further in front it is while it turns.</summary>
    public const int DefaultSortingOrder = 400;
    private const int Plain = 10, Rare = 20, Rarest = 30;

    [Scene] private MenuCard? _cardNodes;
    [Scene] private int _cardNumber = 1;
    [Scene] private Image? _sleeveImage;
    /// <summary>The backs, one for each Fold by its id.</summary>
    [Scene] private Atlas? _backs;
    [Scene] private CardTilt? _tilt;
    [Scene] public SceneObject? SPParticle, CardLusterRRR;

    private GachaAnimationManager? Manager => Object.All<GachaAnimationManager>(Reach.Above, hidden: true).FirstOrDefault();
    private Animator? Animator => Object.Get<Animator>();

    /// <summary>The card lies still.</summary>
    public bool CanTurn => Animator?.State is { } state && (state.Is("Empty") || state.Is("end"));

    /// <summary>Shows a card; a place without one shows a back.</summary>
    public void Show(GachaAnimationManager.CardData? data, IllustKit? kit)
    {
        if (data == null || _cardNodes == null) return;
        _cardNodes.Setup(data.Acquisition, kit);
        _cardNodes.SetSpEnable(!data.IsSpChange);
        _cardNodes.SetActiveNewIcon(false);
    }

    /// <summary>A pack with cards of one Fold shows that Fold's back, a mixed one gives nothing away.</summary>
    public void SetFold(long fold) => _sleeveImage?.OverrideSprite = _backs?.Get($"{fold}");

    public void ShowSleeve(bool shown) => _sleeveImage?.Enabled = shown;

    public void PlayAnim(string state)
    {
        if (state == "Init")
        {
            GameHelper.SetActive(this, true);
            Rise(0);
            _tilt?.Follows = false;
            Transform.AnchoredPosition = new(Director.TargetScreenSize.X * 2, Director.TargetScreenSize.Y * 2, 0);
            ShowSleeve(true);
            GameHelper.SetActive(SPParticle, false);
            GameHelper.SetActive(CardLusterRRR, false);
        }

        if (Object.Showing) Animator?.Play(state);
    }

    public void ResetSortingOrder() => Rise(0);
    public void OnStarFalled() => GameHelper.SetActive(CardLusterRRR, true);
    public void OnClick() => Manager?.OnButtonClickedCard(_cardNumber);

    /// <summary>Passes on a tap, because the card covers the area that takes taps.</summary>
    [SceneCall] private void OnTapped() => Manager?.OnButtonClicked((int)GachaButtonId.Tap);

    [SceneCall] private void OnEnterTurnOnCAndRCard() => Turn(Plain);
    [SceneCall] private void OnEnterTurnOnRRCard() => Turn(Rare);

    [SceneCall]
    private void OnEnterTurnOnRRRCard()
    {
        Turn(Rarest);
        GameHelper.SetActive(CardLusterRRR, true);
        Manager?.OnBeginQuekeShortAnim();
    }

    [SceneCall]
    private void OnFinishChangedSp()
    {
        Manager?.OnFinishCardChangedSp();
        _cardNodes?.SetSpEnable(true);
        GameHelper.SetActive(SPParticle, true);
    }

    [SceneCall]
    private void OnFinishOpen()
    {
        _cardNodes?.SetActiveNewIcon(true);
        _tilt?.Follows = true;
        Manager?.OnFinishOpenCardAnim(_cardNumber);
    }

    [SceneCall] private void PlayNextNote() => Manager?.PlayNextNote();
    [SceneCall] private void PlaySoundShop(string cue) => Manager?.PlaySoundShop(cue);

    private void Turn(int above)
    {
        Rise(above);
        GameHelper.SetActive(SPParticle, _cardNodes?.IsSp == true && _cardNodes.SpEnabled);
    }

    private void Rise(int above) => Object.Get<Canvas>()?.Order = DefaultSortingOrder + above;
}
