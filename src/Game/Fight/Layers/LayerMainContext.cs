using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What the main screen of a fight holds.</summary>
public sealed class LayerMainContext
{
    [Scene] public MoviePlayer? MovieYuv;
    /// <summary>Holds the label that says who moves first.</summary>
    [Scene] public Transform? UnitCutIn;
    [Scene] public UIButtonController? ButtonController;
    [Scene] public UINextButton? NextButton;
    [Scene] public Button? CameraButton;
    [Scene] public UIAutoMode? AutoButton;
    [Scene] public UIActivatableMenuButton? ActivableMenuButton;
    [Scene] public UIPhaseInfo? PhaseInfo;
    [Scene] public UISegmentedTimer? SegmentedTimer;
    [Scene] public UIHourglass? Hourglass;
    [Scene] public BattleVerdict? Verdict;
    [Scene] public UIUnitInfo? UnitInfo;
    [Scene] public UIAbilityInfo? AbilityInfo;
    [Scene] public UIWarningSeal? WarningSeal;
    [Scene] public UIInstantMessageViewer? InstantMessage;
    [Scene] public UIInterfaceInfoBar? InterfaceBar;
    [Scene] public PublishCardController? PublishCardController;
    [Scene] public UIDrawerButtons? DrawerButtons;
    [Scene] public FightTargetSelector? FightTargetSelector;
    [Scene] public Litter? Litter;
    /// <summary>Brings the turn player's ground to the front.</summary>
    [Scene] public ClipPlayer? FightBgAnim;
    /// <summary>P1, P2.</summary>
    [Scene] public Player[] Players = [new(), new()];
    /// <summary>What ticks with the fight. Circles are listed from far to near, so that their cards overlap correctly.</summary>
    [Scene] public TaskNode[] TaskNodes = [];

    /// <summary>A board that nobody sees: it keeps cards, but gives them no places.</summary>
    public static LayerMainContext Unseen() => new() { MovieYuv = new(), Players = [Player.Unseen(), Player.Unseen()] };

    public Player P1 => Players[0];
    public Player P2 => Players[1];

    /// <summary>One side of the board.</summary>
    public sealed partial class Player
    {
        /// <summary>Cards on their way: over the board, and on the screen.</summary>
        [Scene] public Transform? Root3D, Root2D;
        [Scene] public UIEmotion? Emotion;
        [Scene] public RawImage? FightBg, Playmat;
        [Scene] public UIDamagePanel? DamagePanel;
        [Scene] public UIBattlePower? BattlePower;
        [Scene] public UIZonePanel? ZonePanel;
        /// <summary>In the order of their ids, from 1 on.</summary>
        [Scene] public CircleController[] Circles = [];
        [Scene] public LibraryController Library = null!;
        [Scene] public DropZoneController DropZone = null!;
        [Scene] public DamageZoneController DamageZone = null!;
        [Scene] public TriggerZoneController TriggerZone = null!;
        [Scene] public RemovalZoneController RemovalZone = null!;
        /// <summary>Drawn in this order: all circles below all cards below all figures.</summary>
        [Scene] public Transform? LayerOfCircles, LayerOfCards, LayerOfUnits;
        /// <summary>Where a sentinel's mark appears.</summary>
        [Scene] public Transform? SentinelLocator;

        internal static Player Unseen() => new()
        {
            Circles = [.. Enumerable.Range(FightDefines.MinCircleId, FightDefines.MaxCircleId).Select(id => new CircleController { Id = (CircleId)id })],
            Library = new(),
            DropZone = new(),
            DamageZone = new(),
            TriggerZone = new(),
            RemovalZone = new(),
        };

        public CircleController? SpearheadCircle => CircleAt(CircleId.S);
        public CircleController? CircleAt(CircleId circleId) => Circles.SafeGetElementAt((int)circleId - 1);
        public CircleController? CircleAt(int circleId) => CircleAt((CircleId)circleId);
        public CardNodes? GetCircleCardAt(CircleId circleId) => CircleAt(circleId)?.Card;
        public Substance? GetSubstanceAt(CircleId circleId) => CircleAt(circleId)?.Substance;

        /// <summary>Returns the figure that was there.</summary>
        public Substance? SetSubstanceAt(CircleId circleId, Substance? substance)
        {
            var former = GetSubstanceAt(circleId);
            CircleAt(circleId)?.SetSubstance(substance);
            return former;
        }

        /// <summary>Returns the card that was there. Cards on circles show only their picture.</summary>
        public CardNodes? SetCardToCircle(CircleId circleId, CardNodes? card)
        {
            var circle = CircleAt(circleId);
            if (circle == null) return null;
            var former = circle.Card;
            circle.SetCard(card);
            Show(card, ZoneId.Field, circleId, CardForm.Simple);
            if (former != card) Show(former, ZoneId.None, CircleId.None, CardForm.Complete);
            return former;
        }

        /// <summary>The ground that this player has chosen to fight on.</summary>
        public void SetFightBg(Material? material)
        {
            if (FightBg != null) FightBg.Texture = material?["_MainTex"] as Texture;
        }

        public void ShowFightBg()
        {
            if (FightBg == null) return;
            FightBg.Uv = new(0, 0, 1, 1);
            FightBg.Transform.AnchoredPosition = Vector3.Zero;
            GameHelper.SetActive(FightBg, true);
        }

        public void HideFightBg() => GameHelper.SetActive(FightBg, false);

        private static void Show(CardNodes? card, ZoneId zone, CircleId circle, CardForm form)
        {
            if (card == null) return;
            card.SetZone(zone);
            card.SetCircle(circle);
            card.SetForm(form, apply: true);
        }
    }
}
