using Client.DataModel.Tables;
using Server.Common;

namespace Client.DataModel;

/// <summary>What the tables currently give this player: stages, prices, limits.</summary>
public sealed partial class GameData
{
    public static int LegendRankStageNumberByPoint(long point) => LegendStages.Of(Master, point);
    public static long LegendRankPointByPoint(long point) => point % LegendStages.PointsPerStage;

    /// <summary>The points still needed, as in "50 to D2". A legend's next goal is a stage.</summary>
    /// <param name="points">The legend's points, all stages together.</param>
    public static string WayToNextRank(int rank, long points, int left) =>
        GetLocalizedTextWithFormat(
            "FIGHTRECEPTION_TOP_POINTS_LEFT", left, rank == gv.Rank_Legend_Id
                ? GetLocalizedText("FIGHTRECEPTION_TOP_STAGE", LegendRankStageNumberByPoint(points) + 1)
                : RankNoToRankName(rank + 1));

    public static int GetGemOfRecoverStamina() => RecoveryPrices.OfStamina(Master, gv.Instance?.My?.RecoverStaminaCount ?? 0);
    /// <param name="count">Refills of this character's fights so far.</param>
    public static int GetGemOfRecoverCharacterFightLimit(int count) => RecoveryPrices.OfCharacterFight(Master, count);

    public static ShopTournamentRecord? GetCurrentShopTournamentRecord() => Periods.ShopTournament(Master, Director.CurrentTime);

    /// <summary>How many friends the player may have.</summary>
    public static int GetFriendMaxCount() => FriendLimits.At(FightersGradeTable?.Records ?? [], gv.Instance?.My?.Fg ?? 0);

    /// <param name="id">A fight skin, despite the name.</param>
    /// <param name="type">The emote's number.</param>
    public static EmoteListRecord? CharacterIdToEmoteTable(long id, int type)
    {
        var voice = FightSkinIdToVoiceId(id);
        return InIdOrder(EmoteListTable)?.FirstOrDefault(emote => emote.CharacterVoiceId == voice && emote.EmoteNumber == type);
    }

    /// <summary>Rows 1, 2, … up to the table's count. Rows with higher ids are never found: the content numbers them without gaps.</summary>
    private static IEnumerable<T>? InIdOrder<T>(MasterTable<long, T>? table) where T : MasterRecord<long>, new() =>
        table == null ? null : Enumerable.Range(1, table.Count).Select(id => table[id]).OfType<T>();
}
