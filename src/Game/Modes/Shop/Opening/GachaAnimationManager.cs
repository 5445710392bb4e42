using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>What the opening waits for. Its clips say when each moment begins.</summary>
public enum AnimationTiming { None, CircleTap, WaitState, ShootingStar, CardTap, ChangeSp, CloseTap }

/// <summary>
/// Opens packs before the player's eyes: seal, light, stars, and six cards to turn, pack by pack.
/// The animation itself is in content/motion/boot/packs.clip. One file per subject: Clips, Taps.
/// </summary>
public sealed partial class GachaAnimationManager : TaskNode
{
    public const int CountCardUnitPack = 6;

    [Scene] public PackCard[] PackCards = [];
    [Scene] public ClipPlayer[] ShootingStarAnimations = [];
    /// <summary>The short quake when one of the rarest turns.</summary>
    [Scene] public ClipPlayer? BackAnimation;
    [Scene] public PackRare? Rare;
    [Scene] public PackSeal? Seal;
    [Scene] public Image? OverlayImage;
    [Scene] public Label? OpenCountLabel, CountInOpenLabel, SkipLabel;
    [Scene] public SceneObject? CountObject;
    /// <summary>The light that promises something rare.</summary>
    [Scene] private SceneObject[] _omens = [];
    [Scene] public float PersentForRRRCircleRRR = 0.7f, PersentForRRRCircleRR = 0.2f, PersentForRRCircleRR = 0.8f, PersentForRRRShootingStar = 0.7f;

    private CardPictures? _pictures;
    private AnimationTiming _timing;
    private float _since;

    public List<CardData> CardDatas { get; } = [];
    public IllustKit? IllustKit { get; private set; }
    public CircleType CircleType { get; private set; } = CircleType.None;
    public int OpenCount { get; private set; }
    /// <summary>The pack being shown, from 1.</summary>
    public int CountInOpen { get; private set; }
    public bool DoShootingStar { get; private set; }
    public bool IsFinishedSpAnim { get; private set; }
    public bool[] WasCheckedCards { get; } = new bool[CountCardUnitPack];
    public Animator? Animator => Object.Get<Animator>();

    public AnimationTiming AnimationTiming
    {
        get => _timing;
        private set => (_timing, _since) = (value, 0);
    }

    public void Setup(int openCount, ModelDischargeCard[] cards, IllustKit? illustKit) =>
        Setup(openCount, cards, illustKit, PersentForRRRCircleRRR, PersentForRRRCircleRR, PersentForRRCircleRR, PersentForRRRShootingStar);

    /// <summary>Sets up the show with other chances than usual for the circle and the shooting stars that announce rare cards.</summary>
    public void Setup(
        int openCount, ModelDischargeCard[] cards, IllustKit? illustKit, float persentForRRRCircleRRR,
        float persentForRRRCircleRR, float persentForRRCircleRR, float persentForRRRShootingStar)
    {
        (PersentForRRRCircleRRR, PersentForRRRCircleRR, PersentForRRCircleRR, PersentForRRRShootingStar) =
            (persentForRRRCircleRRR, persentForRRRCircleRR, persentForRRCircleRR, persentForRRRShootingStar);
        (OpenCount, CountInOpen, IllustKit) = (openCount, 0, illustKit);
        if (OpenCountLabel != null) OpenCountLabel.Text = $"{openCount}";
        GameHelper.SetActive(CountObject, openCount > 1);
        // The button skips all packs.
        if (SkipLabel != null) SkipLabel.Text = GameData.GetLocalizedText(openCount > 1 ? "OPENPACK_SKIP_ALL" : "OPENPACK_SKIP");

        _pictures?.Reset();
        _pictures = new(illustKit);
        var (circle, stars) = PackOmens.Read(
            [.. cards.Select(card => card.Rarity)],
            new(persentForRRRCircleRRR, persentForRRRCircleRR, persentForRRCircleRR, persentForRRRShootingStar),
            () => Chance.Show.Float());
        CircleType = circle;
        CardDatas.Clear();
        CardDatas.AddRange(cards.Select((card, i) => new CardData(card.ModelCard) { DoShootingStar = stars[i] }));

        InitializePack(advance: true);
        SetActive(true);
        Rare?.Hide();
        Fsm.Init(StateIdle_);
        Fsm.Push(StateStart_);
        HideCards();
        Cover(0);
    }

    public override void OnEnter() => HideCards();
    public override void OnLeave() => Fsm.Term();

    public override int OnUpdate(float dt)
    {
        _since += dt;
        Fsm.Tick();
        (_clickedId, _clickedIndex) = (GachaButtonId.None, 0);
        return 0;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _pictures?.Reset();
        CardDatas.Clear();
    }

    /// <summary>The card at a place; null when the pack has none for it.</summary>
    private CardData? DataAt(int place, int pack = 0) => CardDatas.ElementAtOrDefault((CountInOpen + pack - 1) * CountCardUnitPack + place);

    /// <summary>Puts the next six cards, or the same ones again, face down out of sight.</summary>
    private void InitializePack(bool advance)
    {
        DoShootingStar = false;
        IsFinishedSpAnim = true;
        Array.Clear(WasCheckedCards);
        Array.Clear(_asked);
        _stroked.Clear();
        _turned = 0;
        if (advance) CountInOpen = Math.Min(OpenCount, CountInOpen + 1);
        if (CountInOpenLabel != null) CountInOpenLabel.Text = $"{CountInOpen}";
        // While one pack is being shown, the pictures of the next are loaded.
        _pictures?.Hold(CardDatas.Skip((CountInOpen - 1) * CountCardUnitPack).Take(2 * CountCardUnitPack).Select(data => data.Acquisition));
        // One light shines for all packs of an opening, until the last card it announces is out: the packs after that promise nothing.
        var best = CardDatas.Select(card => card.Acquisition.Rarity).DefaultIfEmpty().Max();
        var isStillToCome = CardDatas.Skip((CountInOpen - 1) * CountCardUnitPack).Any(card => card.Acquisition.Rarity == best);
        foreach (var omen in _omens) GameHelper.SetActive(omen, isStillToCome);
        for (var i = 0; i < PackCards.Length; i++)
        {
            var data = DataAt(i);
            PackCards[i].PlayAnim("Init");
            PackCards[i].Show(data, IllustKit);
            IsFinishedSpAnim &= data?.IsSpChange != true;
            DoShootingStar |= data?.DoShootingStar == true;
            // Nothing waits for a card that can't be turned.
            if (i < CountCardUnitPack && data is not { Acquisition.Rarity: > 0 }) WasCheckedCards[i] = true;
        }

        // Nor for cards without a place.
        for (var i = PackCards.Length; i < CountCardUnitPack; i++) WasCheckedCards[i] = true;
    }

    private void HideCards()
    {
        foreach (var card in PackCards)
        {
            card.ShowSleeve(true);
            GameHelper.SetActive(card, false);
        }
    }

    private StateStackResult StateStart_(StateStack s)
    {
        Animator?.Set("CircleType", (int)CircleType);
        GameHelper.SetActive(Animator, true);
        Animator?.Play("start");
        AnimationTiming = AnimationTiming.CircleTap;
        s.Pull();
        return StateStackResult.Yield;
    }

    private void Cover(float alpha)
    {
        if (OverlayImage != null) OverlayImage.Color = OverlayImage.Color with { A = alpha };
    }

    /// <summary>
    /// Hides a jump in the motion. It runs beside the states, so that taps still count meanwhile. What is left of the last one hides the next jump, too:
    /// one white flash after another would be dangerous for people with photosensitive epilepsy.
    /// </summary>
    private void CrossFade()
    {
        if (OverlayImage != null && OverlayImage.Color.A < 0.01f) Tween.Run(this, 1, 0, 0.8f, Ease.OutSine, Cover);
    }

    /// <summary>A card of the opening.</summary>
    public sealed class CardData(ModelCard acquisition)
    {
        public ModelCard Acquisition { get; } = acquisition;
        public bool DoShootingStar { get; init; }
        /// <summary>The card turns as a plain print first, and then folds over into its golden one.</summary>
        public bool IsSpChange => Acquisition.IsSp;
    }
}
