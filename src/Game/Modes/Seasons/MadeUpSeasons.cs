using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A season's end for any place, without having to reach it first.</summary>
internal static class MadeUpSeasons
{
    private const int Rows = 10;

    [MadeUp("Season's end for the first")] private static void First(StateStack s, IOpener from, ModelHome m) => Show(s, from, m, 1);
    [MadeUp("Season's end for one of many")] private static void OneOfMany(StateStack s, IOpener from, ModelHome m) => Show(s, from, m, 340);
    [MadeUp("Season's end without a place")] private static void Nobody(StateStack s, IOpener from, ModelHome m) => Show(s, from, m, 0);

    /// <summary>Ten legends, with the player at this place.</summary>
    public static GetLegendRankingListResponse Standing(int place)
    {
        var (my, emblems, titles) = (gv.Instance?.My, GameData.EmblemTable?.Records ?? [], GameData.TitleNameTable?.Records ?? []);
        return new()
        {
            LegendRank = place,
            LegendScore = Score(place),
            LegendRankingList = [.. Enumerable.Range(1, Rows).Select(other => new GetLegendRankingListResponse.LegendRankingListParam
            {
                LegendRank = other,
                LegendScore = Score(other),
                Name = $"Legend {other}",
                Emblem = emblems.ElementAtOrDefault(other)?.Id ?? 0,
                Title = titles.ElementAtOrDefault(other)?.Id ?? 0,
                UserId = other == place ? my?.Id ?? 0 : 0,
                FriendId = other == place ? my?.FriendId ?? 0 : 0,
            })],
        };
    }

    private static long Score(int place) => Math.Max(0, 2000 - 23 * place);

    private static void Show(StateStack s, IOpener from, ModelHome home, int place)
    {
        home.MenuHeader?.Hide();
        home.MenuFooter?.Hide();
        LayerHomeFightSeasonChange.Open(s, from, Standing(place));
    }
}
