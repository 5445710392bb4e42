using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The grades of the chosen fighter.</summary>
public sealed partial class LayerHomeFighterList
{
    public List<FightersGradeData> FightersGradeDataList { get; private set; } = [];

    /// <summary>The grades with the player's present progress, the easiest first. A fighter who can't be fought has none.</summary>
    public static List<FightersGradeData> CreateFightersGradePanel(long characterId, ObjectPool? pool)
    {
        var player = gv.Instance;
        if (player == null || !player.CharacterLotteryList.Exists(who => who.CharacterId == characterId && who.IsFightable)) return [];
        var rows = (GameData.CharacterFightDeckTable?.Records ?? []).Where(row => row.CharacterId == characterId).OrderBy(row => row.Id).ToList();
        return [.. rows.OrderBy(row => row.FightersGrade).Select(row =>
        {
            var known = player.UserCharacterFightList.GetValueOrDefault(row.Id);
            var before = rows.Find(other => other.NextGradeId == row.Id);
            var condition = before == null ? ""
                : GameData.GetLocalizedText("HOME_CHARACTERFIGHT_OPEN_BONDS_STORY_CONDITION", before.NextGradeBondsLevel);
            bool[] stars = [known?.MissionCleared1 == true, known?.MissionCleared2 == true, known?.MissionCleared3 == true];
            var drops = (GameData.DropItemTable?.Records ?? []).Where(drop => drop.DropItemId == row.DropItemId).Select(drop => (long)drop.ItemId);
            return new FightersGradeData(
                row.Id, known == null, condition, row.FightersGrade,
                known?.IsStockLimited ?? row.MaxFightCount > 0, known?.StockCount ?? row.MaxFightCount, row.MaxFightCount, known?.RecoverCount ?? 0,
                stars, false, GameData.CharacterIdToClanId(characterId), pool, [.. drops], row.difficulty);
        })];
    }

    public void ShowCharacterFightersGradePanel(StateStack s)
    {
        if (Selected is not { } fighter) return;
        FightersGradeDataList = CreateFightersGradePanel(SelectedCharacterId, Model!.ObjectPool);
        LayerHomeCharacterFightGradeListDialog.Open(
            s, this, SelectedCharacterId, _characterNameImage?.Sprite, fighter.Bonds, FightersGradeDataList, NewOpenFightersGrade);
        NewOpenFightersGrade = false;
    }
}
