using System.Globalization;
using Client.Scenes.FightResult;

namespace Client.Scenes.Menus;

/// <summary>Cards from packs that the server has opened, kept until the player has seen them all. The market and events show them after a crash.</summary>
internal static class KeptPacks
{
    public static void Keep(ModelDischargeCard[] cards) =>
        KeptMoment.Keep(GameData.KeptPacksPath, string.Join('\n', cards.Select(card => $"{card.Id} {card.IsMaterial} {card.ModelCard.IsNew}")));
    public static ModelDischargeCard[]? Load() => KeptMoment.Load(GameData.KeptPacksPath, text => text.Split('\n').Select(Read).ToArray());
    public static void Forget() => FileHelper.SafeDeleteFile(GameData.KeptPacksPath);

    private static ModelDischargeCard Read(string line)
    {
        var words = line.Split(' ');
        var card = new ModelDischargeCard(long.Parse(words[0], CultureInfo.InvariantCulture), bool.Parse(words[1]));
        card.ModelCard.SetIsNew(bool.Parse(words[2]));
        return card;
    }
}
