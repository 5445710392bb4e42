namespace Sixfold.LocalServer;

/// <summary>Letters bring surprises, and what didn't fit when it was given. What the player has just earned is given at once.</summary>
internal sealed partial class Call
{
    private const int DaysOfLetter = 30, Remembered = 100;

    /// <summary>The postwoman carries what nobody else does.</summary>
    public const long Wren = 103;

    /// <summary>This call's letters for what didn't fit, by the thing's id.</summary>
    private readonly Dictionary<long, Letter> _surplus = [];

    [PlayerFact]
    private static int PresentCount(Call c)
    {
        // The day's first look at the quests sends letters with yesterday's unclaimed rewards.
        _ = c.Quests;
        return c.Letters.Count;
    }

    /// <summary>The letters that haven't expired, the newest last.</summary>
    public IReadOnlyList<Letter> Letters
    {
        get
        {
            var box = Doc<PostBox>();
            if (IsClockSure) box.Waiting.RemoveAll(letter => letter.Until <= now);
            return box.Waiting;
        }
    }

    /// <summary>Sends the player a letter with something in it.</summary>
    /// <param name="from">A character.</param>
    /// <param name="line">The character's words: the name of a text in <c>content/texts/letters.txt</c>, or the words themselves.</param>
    /// <param name="item">The thing.</param>
    /// <param name="count">How many of it.</param>
    /// <param name="days">How long it waits.</param>
    public void Send(long from, string line, long item, long count = 1, int days = DaysOfLetter)
    {
        if (ItemKinds.Of(Master, item) == ItemType.None) throw new InvalidOperationException($"{Name} sends {item}, which no table knows");
        var box = Doc<PostBox>();
        // A clock that is behind for a while would send letters that expire as soon as it is right again.
        var sure = ClockDoubt.LastSure(store) + store.ClockOffset;
        var until = (now > sure ? now : sure).AddDays(days);
        if (count > 0) box.Waiting.Add(new() { Id = ++box.Last, From = from, Line = line, Item = item, Count = count, Date = now, Until = until });
    }

    /// <summary>Sends what didn't fit, one letter per thing. A gift is taken whole, so no letter may hold more than a player may own.</summary>
    private void SendSurplus(long item, long count, long most)
    {
        if (_surplus.TryGetValue(item, out var letter) && letter.Count + count <= most)
        {
            letter.Count += count;
            return;
        }

        Send(Wren, "LETTER_NO_ROOM", item, count);
        _surplus[item] = Doc<PostBox>().Waiting[^1];
    }

    /// <summary>Takes a letter's gift. False: there is no room for all of it, and the letter stays.</summary>
    public bool Open(Letter letter)
    {
        var kind = ItemKinds.Of(Master, letter.Item);
        if (kind is not (ItemType.Card or ItemType.SpCard) && letter.Count > Room(letter.Item)) return false;
        Give(letter.Item, letter.Count);
        var box = Doc<PostBox>();
        box.Waiting.Remove(letter);
        letter.Date = now;
        box.Received.Add(letter);
        if (box.Received.Count > Remembered) box.Received.RemoveAt(0);
        return true;
    }

    public T Row<T>(Letter letter) where T : ReceivedPresentRow, new() => new PresentRow
    {
        PresentId = letter.Id,
        Type = (int)ItemKinds.Of(Master, letter.Item),
        ObjectId = letter.Item,
        Count = (int)letter.Count,
        Caption = $"{Text(Master.Get<CharacterTable>()[letter.From]?.NameId ?? "")}: {Text(letter.Line)}",
        ReceiveDate = letter.Date,
        LimitDate = letter.Until,
    }.As<T>();

    private string Text(string name) => Master.Get<TextTable>()[name]?.ja ?? name;
}
