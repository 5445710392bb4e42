using Plinth.Devices;

namespace Client.Scenes.Fight;

/// <summary>
/// What the player's finger meant, until the fight has done it or it no longer matters. The scene reads touches, reports them here, and asks what comes next;
/// this class knows no screen. A tap that gets lost was never announced, or was forgotten too soon.
/// </summary>
public sealed class FingerMemory
{
    /// <summary>How long after a tap on a unit its details may still open, in seconds.</summary>
    private const double TapLasts = 2;
    /// <summary>Seconds between the two taps of quick fingers.</summary>
    private const double DoubleTap = 0.6;
    /// <summary>Ticks in which a finger that has let go of the board may still seem to tap a button.</summary>
    private const int LetsGo = 3;

    private readonly List<EarlyPull> _pulls = [];
    private readonly List<EarlyAttack> _attacks = [];
    private (Gesture? Touch, bool OnlyLooks) _read;
    private (UnitContext? Unit, double Since) _tapped;
    private bool _ends;
    private double _nextTakenAt;
    private int _afterHurry;

    // What is held.

    /// <summary>The card that the finger came down on to play it, whatever it slides over.</summary>
    public CardNodes? Held { get; private set; }
    /// <summary>A held card that has come out of the hand already, though no phase asks for one.</summary>
    public CardNodes? Carried { get; private set; }
    /// <summary>The finger has rested on the hand: from now on it shows card after card.</summary>
    public bool LooksThrough { get; set; }

    /// <summary>Whether a touch is still to be read: in its first tick, or later if nobody asked then, and again when more than looking is allowed.</summary>
    public bool IsNew(Gesture touch, bool onlyLooks)
    {
        if (!touch.TouchBegan && _read == (touch, onlyLooks)) return false;
        _read = (touch, onlyLooks);
        return true;
    }

    public void Hold(CardNodes? card, bool looksThrough) => (Held, LooksThrough) = (card, looksThrough);
    public void Carry(CardNodes card) => Carried = card;
    /// <summary>The held card is played, or asked about: whatever else the finger does means something else.</summary>
    public void Release() => Held = null;
    /// <summary>The carried card was let go.</summary>
    public void Drop() => (Held, Carried) = (null, null);
    public void EndTouch() => (_read, Held) = (default, null);

    public CardNodes? TakeCarried()
    {
        var card = Carried;
        Carried = null;
        return card;
    }

    // What was announced.

    /// <summary>In the order in which they were let go.</summary>
    public IReadOnlyList<EarlyPull> Pulls => _pulls;
    /// <summary>A card has been called, moved or used, and its consequences are still running: the phase can end only after them.</summary>
    public bool DeedLands { get; set; }
    public bool HasTapped => _tapped.Unit != null;

    public void Announce(EarlyPull pull) => _pulls.Add(pull);

    /// <summary>Attacks come in the order in which they were pulled. A unit that is pulled again gets a new target.</summary>
    public void Announce(EarlyAttack attack)
    {
        _attacks.RemoveAll(other => other.Offence == attack.Offence);
        _attacks.Add(attack);
    }

    /// <summary>The phase should end after everything that was pulled before.</summary>
    public void AnnounceEnd() => _ends = true;
    /// <summary>The player wants to read the unit's details.</summary>
    public void AnnounceReading(UnitContext unit, double now) => _tapped = (unit, now);

    // What comes next. Whatever is returned is no longer remembered.

    /// <param name="alsoOfField">The phase that asks lets units move.</param>
    public EarlyPull? NextPull(bool alsoOfField)
    {
        while (_pulls.FindIndex(pull => alsoOfField || pull.IsOfHand) is >= 0 and var first)
        {
            var pull = _pulls[first];
            _pulls.RemoveAt(first);
            if (pull.Card.Unit == pull.Unit) return pull;
        }

        return null;
    }

    public EarlyAttack? NextAttack()
    {
        if (_attacks is not [var first, ..]) return null;
        _attacks.RemoveAt(0);
        return first;
    }

    public bool TakeEnd()
    {
        if (!_ends || _pulls.Count > 0) return false;
        _ends = false;
        return true;
    }

    /// <summary>Null: no unit was tapped, or the tap is too long ago.</summary>
    public UnitContext? TakeTapped(double now)
    {
        var (unit, since) = _tapped;
        _tapped = default;
        return now - since <= TapLasts ? unit : null;
    }

    // When it is forgotten.

    /// <summary>The turn's cards can't be played any more, or the player has thought better of it.</summary>
    /// <returns>Cards that have to go back into the hand.</returns>
    public CardNodes[] ForgetPulls()
    {
        _ends = false;
        // Called in every frame in which nobody may play ahead.
        if (_pulls.Count == 0 && Carried == null) return [];
        CardNodes[] cards = [.. _pulls.Where(pull => pull.IsOfHand).Select(pull => pull.Card).Append(TakeCarried()).OfType<CardNodes>()];
        _pulls.Clear();
        return cards;
    }

    public void ForgetAttacks() => _attacks.Clear();
    /// <summary>The player has thought better of the attack that this unit makes or boosts.</summary>
    public bool TakeBackAttack(int unit) => _attacks.RemoveAll(attack => attack.Offence == unit || attack.Booster == unit) > 0;
    public void ForgetEnd() => _ends = false;

    // What wasn't meant.

    /// <summary>A tap on the button that ends a phase ends only one, and so does a double tap: the next phase begins at once, and would be lost.</summary>
    public bool IsSingleTap(double now)
    {
        if (now - _nextTakenAt < DoubleTap) return false;
        _nextTakenAt = now;
        return true;
    }

    /// <summary>A finger that rests on the board hurries the computer. When it lets go, it taps nothing.</summary>
    public void Hurry(bool isHurried) => _afterHurry = isHurried ? LetsGo : Math.Max(0, _afterHurry - 1);
    public bool WasHurry => _afterHurry > 0;
}
