using Plinth.Devices;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum GachaButtonId { None, Tap = 10, Skip = 30 }

/// <summary>What a finger does at each moment.</summary>
public sealed partial class GachaAnimationManager
{
    /// <summary>Stroked cards that are still to turn: they wait while one of the rarest has the stage to itself.</summary>
    private readonly List<int> _stroked = [];
    /// <summary>Cards already stroked: a finger that rests on a card counts only once.</summary>
    private readonly bool[] _asked = new bool[CountCardUnitPack];
    private GachaButtonId _clickedId;
    private int _clickedIndex;

    [SceneCall]
    public void OnButtonClicked(int value)
    {
        // Lifting the finger that has torn the seal or turned the cards isn't a tap.
        if (value == (int)GachaButtonId.Tap && TouchDispatcher.GestureList.Any(finger => finger.IsDragging && finger.ModeTimer > _since)) return;
        if (value != 0) _clickedId = (GachaButtonId)value;
    }

    /// <summary>The seal tears along with a finger; once it's torn, that counts as a tap.</summary>
    public void Pull(Gesture? finger)
    {
        if (AnimationTiming == AnimationTiming.CircleTap && Seal?.Pull(finger) == true) _clickedId = GachaButtonId.Tap;
    }

    /// <summary>The card that lies face up there, once all cards do.</summary>
    public ModelCard? Turned(PackCard card) => AnimationTiming == AnimationTiming.CloseTap ? DataAt(Array.IndexOf(PackCards, card))?.Acquisition : null;

    /// <param name="number">From 1.</param>
    public void OnButtonClickedCard(int number)
    {
        if (AnimationTiming == AnimationTiming.CardTap) _clickedIndex = number;
    }

    private StateStackResult StateIdle_(StateStack s)
    {
        var tapped = _clickedId == GachaButtonId.Tap;
        if (_clickedId == GachaButtonId.Skip) Skip();
        else if (AnimationTiming == AnimationTiming.CardTap) TurnCards(tapped);
        else if (AnimationTiming == AnimationTiming.ShootingStar) LetStarsFall(tapped);
        else if (AnimationTiming == AnimationTiming.ChangeSp && IsFinishedSpAnim) GoOn("ChangedSp");
        else if (tapped && AnimationTiming == AnimationTiming.CircleTap) GoOn("Tap", silence: true);
        else if (tapped && AnimationTiming == AnimationTiming.WaitState)
        {
            GoOn("Skip", silence: true);
            CrossFade();
        }
        else if (tapped && AnimationTiming == AnimationTiming.CloseTap)
        {
            Animator?.Set("IsLestingPacks", OpenCount != CountInOpen);
            GoOn("Tap");
        }

        return StateStackResult.Yield;
    }

    private void GoOn(string trigger, bool silence = false)
    {
        if (silence) SoundManager.StopAll();
        Animator?.Trigger(trigger);
        AnimationTiming = AnimationTiming.None;
    }

    /// <summary>Skips to the end from anywhere, all packs that are left included.</summary>
    private void Skip()
    {
        SoundManager.StopAll();
        SoundManager.PlayCommon("decide_big");
        Rare?.Hide();
        foreach (var card in PackCards) card.PlayAnim("Init");
        Animator?.Play("end");
        AnimationTiming = AnimationTiming.None;
    }

    private void LetStarsFall(bool tapped)
    {
        if (DoShootingStar && !tapped && ShootingStarAnimations.Any(star => star.Playing)) return;
        var seen = DoShootingStar && !tapped;
        foreach (var star in ShootingStarAnimations)
        {
            star.Stop();
            if (DoShootingStar) star.Play("ShootingStarInit");
        }

        GoOn("FalledStars", silence: DoShootingStar && tapped);
        // A player who didn't wait still sees the glow.
        for (var i = 0; i < PackCards.Length; i++)
            if (DataAt(i)?.DoShootingStar == true) PackCards[i].OnStarFalled();
        if (DoShootingStar && !seen) CrossFade();
    }

    private void TurnCards(bool tapped)
    {
        var place = _clickedIndex - 1;
        if (place >= 0 && place < PackCards.Length && !WasCheckedCards[place] && !_asked[place] && PackCards[place].CanTurn)
        {
            _asked[place] = true;
            _stroked.Add(place);
        }

        if (Rare?.Playing == true)
        {
            if (tapped) Rare.End();
            return;
        }

        while (Rare?.Playing != true && NextToTurn() is { } next)
        {
            _stroked.Remove(next);
            Turn(next);
        }

        if (!Array.TrueForAll(WasCheckedCards, static open => open)) return;
        GoOn("CheckedCards");
        AnimationTiming = AnimationTiming.ChangeSp;
    }

    /// <summary>The next card to turn. A pack's best one waits until the others lie face up, and then nothing else moves.</summary>
    private int? NextToTurn()
    {
        if (_stroked.Count == 0) return null;
        var next = _stroked.OrderBy(IsBest).First();
        int[] turning = [.. Enumerable.Range(0, CountCardUnitPack).Where(place => _asked[place] && !WasCheckedCards[place] && !_stroked.Contains(place))];
        return turning.Any(IsBest) || turning.Length > 0 && IsBest(next) ? null : next;
    }

    /// <summary>Whether a card is its pack's best. One of the rarest has the stage to itself anyway, and with ten packs nobody wants ten drum rolls.</summary>
    private bool IsBest(int place) =>
        OpenCount == 1 && CardDatas.Max(RarityOf) == UnitRarity.RR && place == CardDatas.FindLastIndex(card => RarityOf(card) == UnitRarity.RR);

    private static UnitRarity RarityOf(CardData card) => (UnitRarity)card.Acquisition.Rarity;

    private void Turn(int place)
    {
        var (card, data) = (PackCards[place], DataAt(place)!);
        switch (RarityOf(data))
        {
            case UnitRarity.C or UnitRarity.R: card.PlayAnim("GachaCardMoveOpenR"); break;
            case UnitRarity.RR: card.PlayAnim(IsBest(place) ? "GachaCardMoveOpenBest" : "GachaCardMoveOpenRR"); break;
            case UnitRarity.RRR:
                SoundManager.StopAll();
                card.PlayAnim("GachaCardMoveOpenRRR");
                Rare?.Show(data.Acquisition, card.Transform, IllustKit);
                break;
        }
    }
}
