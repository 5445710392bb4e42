namespace Client.Scenes.Menus;

/// <summary>Any bonus on any day: <c>go "LoginBonus daily 3"</c>, <c>go "LoginBonus all"</c>.</summary>
internal static class MadeUpHellos
{
    /// <summary>The first card of each kind.</summary>
    private static readonly Dictionary<LayerLoginBonusTop.LoginBonusType, int> Cards = new()
    {
        [LayerLoginBonusTop.LoginBonusType.Daily] = 101,
        [LayerLoginBonusTop.LoginBonusType.Limited] = 201,
        [LayerLoginBonusTop.LoginBonusType.Beginner] = 301,
        [LayerLoginBonusTop.LoginBonusType.BirthDay] = 401,
    };

    [MadeUp("LoginBonus *")]
    private static Parcel? Hello(string what)
    {
        var (kind, day) = what.Split(' ') is [var name, var number] ? (name, int.Parse(number)) : (what, 1);
        // On the first day the daily card is Monday's, on the second Tuesday's.
        ModelLoginBonus.UserLoginBonusList = [.. Cards.Where(card => kind == "all" || string.Equals($"{card.Key}", kind, StringComparison.OrdinalIgnoreCase))
            .Select(card => new ModelLoginBonus.UserLoginBonus(
                card.Key == LayerLoginBonusTop.LoginBonusType.Daily ? card.Value + day - 1 : card.Value, (int)card.Key, day))];
        return null;
    }
}
