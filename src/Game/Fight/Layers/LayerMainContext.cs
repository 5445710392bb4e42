using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>What the main screen of a fight holds.</summary>
public sealed partial class LayerMainContext
{
    [Scene] public MoviePlayer? MovieYuv;
    /// <summary>Where labels of the stand-up appear.</summary>
    [Scene] public Transform? UnitCutIn;
    /// <summary>P1, P2.</summary>
    [Scene] public Player[] Players = [new(), new()];

    /// <summary>One side of the board.</summary>
    public sealed partial class Player
    {
        [Scene] public Transform? Root2D, Root3D;
        [Scene] public UIEmotion? Emotion;
        [Scene] public UIDamagePanel? DamagePanel;
        [Scene] public UIBattlePower? BattlePower;
        [Scene] public CircleController[] Circles = [.. Enumerable.Range(FightDefines.MinCircleId, FightDefines.MaxCircleId).Select(id => new CircleController { Id = (CircleId)id })];
        [Scene] public LibraryController Library = new();
        [Scene] public DropZoneController DropZone = new();
        [Scene] public DamageZoneController DamageZone = new();
        [Scene] public TriggerZoneController TriggerZone = new();
        [Scene] public RemovalZoneController RemovalZone = new();

        public CircleController? SpearheadCircle => CircleAt(CircleId.S);
        public CircleController? CircleAt(CircleId circleId) => Circles.SafeGetElementAt((int)circleId - 1);
        public CardNodes? GetCircleCardAt(CircleId circleId) => CircleAt(circleId)?.Card;

        /// <summary>Answers the card that lay there. Cards on circles show their picture alone.</summary>
        public CardNodes? SetCardToCircle(CircleId circleId, CardNodes? card)
        {
            var circle = CircleAt(circleId);
            if (circle == null) return null;
            var former = circle.Card;
            circle.SetCard(card);
            Show(card, ZoneId.Field, circleId, CardForm.Simple);
            Show(former, ZoneId.None, CircleId.None, CardForm.Complete);
            return former;
        }

        private static void Show(CardNodes? card, ZoneId zone, CircleId circle, CardForm form)
        {
            if (card == null) return;
            card.SetZone(zone);
            card.SetCircle(circle);
            card.SetForm(form, apply: true);
        }
    }
}
