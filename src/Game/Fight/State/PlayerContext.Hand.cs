using Plinth.UI;

namespace Client.Scenes.Fight;

/// <summary>How the cards of a hand and those on display lie side by side, and which of them shine.</summary>
public sealed partial class PlayerContext
{
    private const float RowScale = 0.8f, LayoutSeconds = 0.12f;

    /// <param name="C">The middle, relative to the screen's.</param>
    /// <param name="WH">The available width; the height is that of a fan.</param>
    /// <param name="R0">A fan's tilt at its left end, in degrees.</param>
    /// <param name="R1">At its right end.</param>
    public readonly record struct HandsLayout(Vector3 C, Vector2 WH, float R0 = 0, float R1 = 0);

    /// <summary>Only the lower half of the enemy's card backs is on the screen: otherwise the hand would cover the back row.</summary>
    private static readonly (HandsLayout Row, HandsLayout Fan)[] Hands =
    [
        (new(new(0, -470, 0), new(600, 0)), new(new(0, -560, 0), new(520, 60), 12, -12)),
        (new(new(0, 550, 0), new(600, 0)), new(new(0, 630, 0), new(520, -60), -12, 12)),
    ];

    public HandsLayout SeqHandsLayout => Lowered(Hands[Index].Row, 1.15f);
    public HandsLayout ArcHandsLayout => Lowered(Hands[Index].Fan);
    /// <summary>How far the hand has stepped back from the board, in pixels.</summary>
    public float HandsSunk { get; set; }
    public HandsLayoutMode HandsLayoutMode { get; private set; } = HandsLayoutMode.Seq;

    /// <summary>Only for a player who sees the hand and has to choose from it.</summary>
    public bool UseAutoLayout => IsManualOperation && ShouldOpenHand && (Context?.IsSinglePlayer == true ? IsTurnFighter : IsOwner);

    public SRT GetHandsPositionAt(int index, int count) => HandsLayoutMode switch
    {
        HandsLayoutMode.Seq => GetSeqHandsPositionAt(index, count),
        HandsLayoutMode.Arc => GetArcHandsPositionAt(index, count),
        _ => default,
    };

    public SRT GetSeqHandsPositionAt(int index, int count)
    {
        var x = Along(index, count, FightDefines.CardSize.X * RowScale, SeqHandsLayout.WH.X);
        return new() { position = SeqHandsLayout.C + new Vector3(x, 0, 0), scale = new(RowScale, RowScale, 1) };
    }

    public SRT GetArcHandsPositionAt(int index, int count)
    {
        var fan = ArcHandsLayout;
        var half = fan.WH.X / 2;
        var x = Along(index, count, FightDefines.CardSize.X, fan.WH.X);
        var y = MathF.Cos(x / half * 90 * 0.017453292f) * fan.WH.Y;
        return new() { position = fan.C + new Vector3(x, y, 0), angle = new(0, 0, float.Lerp(fan.R0, fan.R1, Math.Clamp((half + x) / fan.WH.X, 0, 1))), scale = Vector3.One };
    }

    public SRT GetDisplayPositionAt(int index, int count)
    {
        var x = Along(index, count, FightDefines.CardSize.X, SeqHandsLayout.WH.X);
        return new() { position = new(x, IsOwner ? -200 : 200, 0), scale = count == 1 ? new(1.2f, 1.2f, 1) : Vector3.One };
    }

    private HandsLayout Lowered(HandsLayout layout, float times = 1) =>
        layout with { C = layout.C - new Vector3(0, (IsOwner ? HandsSunk : -HandsSunk) * times, 0) };

    /// <summary>Moves every hand card to its place. A negative delay starts from the right.</summary>
    public void ForceLayoutHands(float duration, float delay)
    {
        for (var i = 0; i < HandCards.Count; i++)
        {
            var tween = HandCards[i].AddTweener<CardTweenHand>();
            (tween.Index, tween.Count, tween.Duration) = (i, HandCards.Count, duration);
            tween.Delay = delay * (delay >= 0 ? i : i - HandCards.Count + 1);
        }
    }

    /// <summary>The row closes its gaps.</summary>
    public void ForceLayoutDamage(float duration, float delay)
    {
        for (var i = 0; i < Damage; i++)
        {
            var card = FindDamageCardWithUnit(GetDamageUnitAt(i));
            var place = DamageZone?.LocatorAt(i);
            if (card == null || place == null || !UnitContext.IsValid(card.Unit)) continue;
            card.Transform.SetParent(place, keep: true);
            var tween = card.AddTweener<CardTweenMoveTo>();
            (tween.P1, tween.Delay, tween.Duration) = (Vector2.Zero, delay, duration);
        }
    }

    public void SetHandsLayoutMode(HandsLayoutMode mode, bool withEmotion)
    {
        HandsLayoutMode = mode;
        if (!withEmotion) return;
        var layer = mode == HandsLayoutMode.Seq ? 0 : 1;
        Emotion?.SetLayer(layer, force: false);
        DamagePanel?.SetLayer(layer);
    }

    public void ToggleHandsLayoutMode()
    {
        if (HandsLayoutMode != HandsLayoutMode.None)
            SetHandsLayoutMode(HandsLayoutMode == HandsLayoutMode.Seq ? HandsLayoutMode.Arc : HandsLayoutMode.Seq, withEmotion: true);
        ForceLayoutHands(LayoutSeconds, 0);
    }

    public void SetSelectableHandCards(bool useGlow)
    {
        // Another lead of the same grade is allowed, but hardly ever meant.
        var wantsNext = Context!.InRideProgress && HasBetterLead;
        foreach (var card in HandCards)
        {
            card.SetSelectable(IsSelectableHandUnit(this, card.Unit!));
            card.SetGlowing(IsOwner && useGlow && card.Selectable && (!wantsNext || card.Unit!.Grade == SpearheadUnit!.Grade + 1), CardGlowType.SkyBlue);
        }
    }

    public void SetActivatableCards()
    {
        foreach (var card in HandCards) card.SetActivatable(Context!);
        for (var circle = CircleId.S; circle <= CircleId.R5; circle++) GetCircleCardAt(circle)?.SetActivatable(Context!);
    }

    public void SetCircleGlow(Func<CircleId, bool> shines)
    {
        for (var circle = CircleId.S; circle <= CircleId.R5; circle++) GetCircleController(circle)?.SetGlowAmount(shines(circle) ? 1 : 0);
    }

    public void ResetCircleGlow() => SetCircleGlow(_ => false);

    /// <summary>Side by side while there is room, otherwise overlapping; seen from the player who holds them.</summary>
    private float Along(int index, int count, float width, float room)
    {
        var overlap = count < 2 ? 0 : (width * count - room) / (count - 1);
        return Math.Clamp(width - overlap, 1, width) * (index - (count - 1) * 0.5f) * (IsOwner ? 1 : -1);
    }
}
