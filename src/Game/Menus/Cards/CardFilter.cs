using System.Globalization;

namespace Client.Scenes.Menus;

/// <summary>
/// The choices made in the card filter, passed as text in the dialog's answer. What the fields mean: <see cref="FilterHelper.FilteredCard"/>.
/// </summary>
/// <param name="IsReset">The list drops its own grade filter, too.</param>
public sealed record CardFilter(
    int Rarity = 0, int StandardOrSp = 0, bool FilteredPower = false, int PowerValue = 0, int PowerOperator = 0, string Word = "", bool IsReset = false)
{
    /// <summary>Whether the filter excludes anything.</summary>
    public bool Filters => Rarity != 0 || StandardOrSp != 0 || FilteredPower || Word != "";

    /// <summary>Null when the dialog was left without an answer.</summary>
    public static CardFilter? Read(string answer)
    {
        if (answer.Split(',') is not [var rarity, var print, var power, var value, var comparison, var word, var reset]) return null;
        return new(Number(rarity), Number(print), bool.Parse(power), Number(value), Number(comparison), word, bool.Parse(reset));
    }

    public string Write() =>
        string.Create(CultureInfo.InvariantCulture, $"{Rarity},{StandardOrSp},{FilteredPower},{PowerValue},{PowerOperator},{Word},{IsReset}");

    public bool Lets(ModelCard card, bool isShowAll, long clanId, int grade, bool isShowPR) =>
        FilterHelper.FilteredCard(card, isShowAll, clanId, grade, Rarity, StandardOrSp, FilteredPower, PowerOperator, PowerValue, Word, isShowPR);

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
