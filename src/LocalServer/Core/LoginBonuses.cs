namespace Sixfold.LocalServer;

/// <summary>Login gifts. Each appears in one answer only: a client that saw it twice would go back and forth between home and the gifts.</summary>
internal static class LoginBonuses
{
    private const long Daily = 1, Limited = 2, Beginner = 3, Birthday = 4;

    /// <summary>Gives today's bonuses and returns them; none if the player has had them already.</summary>
    public static T[] Take<T>(Call c) where T : LoginBonusRow, new()
    {
        var today = c.Today<BonusesToday>();
        if (today.AreGiven) return [];
        today.AreGiven = true;
        // A player without a grade is here for the first time, and one hello is enough. The other cards begin on the next day.
        var isNew = c.Player.Grade == 0;
        var cards = c.Master.Get<LoginBonusDateTable>().Records
            .Where(card => Periods.Runs(card.StartDate, card.EndDate, c.Now) && (!isNew || card.LoginBonusType == Daily));
        return [.. cards.GroupBy(card => card.LoginBonusType, (_, same) => same.ToArray()).Where(same => Stamp(c, same[0])).Select(same => new LoginBonusRow
        {
            LoginBonusId = OfToday(c, same).Id,
            Type = (int)same[0].LoginBonusType,
            Days = c.Doc<Bonuses>().Days[same[0].Id],
        }.As<T>())];
    }

    /// <summary>Sets the days that the player has come, with today's hello still ahead. Without this word an account past its first hour has had it.</summary>
    [AccountWord]
    private static void Stamps(Call c, long days)
    {
        c.Today<BonusesToday>().AreGiven = false;
        foreach (var cards in c.Master.Get<LoginBonusDateTable>().Records.GroupBy(card => card.LoginBonusType))
            c.Doc<Bonuses>().Days[cards.First().Id] = (int)days;
    }

    /// <summary>Today's daily card. The cards take turns, the first one on a Monday, as day 0 was one. The stamps continue across all of them.</summary>
    private static LoginBonusDateRecord OfToday(Call c, LoginBonusDateRecord[] cards)
    {
        var same = cards.Where(card => card.LoginBonusGroupId == cards[0].LoginBonusGroupId).ToArray();
        return cards[0].LoginBonusType == Daily ? same[GameDay.Of(c.Now) % same.Length] : cards[0];
    }

    /// <summary>Stamps a card's next day. After the last day the daily one starts over; the others are full.</summary>
    private static bool Stamp(Call c, LoginBonusDateRecord card)
    {
        var bonuses = c.Doc<Bonuses>();
        var days = c.Master.Get<LoginBonusTable>().Records.Where(row => row.LoginBonusGroupId == card.LoginBonusGroupId).OrderBy(row => row.Day).ToArray();
        if (card.LoginBonusType == Limited) Renew(bonuses, card);
        var reached = bonuses.Days.GetValueOrDefault(card.Id);
        if (days.Length == 0 || card.LoginBonusType is Limited or Beginner && reached >= days.Length) return false;
        if (card.LoginBonusType == Birthday)
        {
            if (c.Player.Birth % 100 != c.Now.Month || bonuses.LastBirthday == c.Now.Year) return false;
            bonuses.LastBirthday = c.Now.Year;
        }

        // A birthday pays its whole card at once, every year.
        bonuses.Days[card.Id] = card.LoginBonusType == Birthday ? 1 : reached + 1;
        foreach (var day in card.LoginBonusType == Birthday ? days : [days[reached % days.Length]])
            if (c.Master.Get<ItemGroupTable>().Records.Find(item => item.ItemGroupId == day.ItemGroupId) is { } item) c.Give(item.ItemId, item.Count);
        return true;
    }

    /// <summary>Empties a limited card that has come back another year.</summary>
    private static void Renew(Bonuses bonuses, LoginBonusDateRecord card)
    {
        var begun = GameDay.Of(Periods.Date(card.StartDate) ?? default);
        if (bonuses.Begun.GetValueOrDefault(card.Id, begun) != begun) bonuses.Days.Remove(card.Id);
        bonuses.Begun[card.Id] = begun;
    }
}
