using System.Globalization;
using Client.Scenes.FightResult;
using Nexa;

namespace Client.Scenes.Menus;

/// <summary>A climb that the server has ended and paid, kept until the player has seen what it brought.</summary>
internal sealed record KeptClimb(long Tournament, LayerFightReceptionShopTournament.ShopTournamentEndType End, RetireShopTournamentResponse Answer)
{
    public void Keep() => KeptMoment.Keep(
        GameData.KeptClimbPath, string.Create(CultureInfo.InvariantCulture, $"{Tournament} {End}\n{Envelope.Write(Answer, Director.CurrentTime)}"));
    public static KeptClimb? Load() => KeptMoment.Load(GameData.KeptClimbPath, Read);
    public static void Forget() => FileHelper.SafeDeleteFile(GameData.KeptClimbPath);

    private static KeptClimb Read(string text)
    {
        var (line, words) = (text.IndexOf('\n'), text.Split(' ', '\n'));
        var end = Enum.Parse<LayerFightReceptionShopTournament.ShopTournamentEndType>(words[1]);
        return new(long.Parse(words[0], CultureInfo.InvariantCulture), end, SuccessResponse.Read<RetireShopTournamentResponse>(new(text[(line + 1)..])));
    }
}
