using Client.DataModel.Tables;

namespace Client.DataModel;

/// <summary>Characters, the skins they wear, their clans and nations. Nothing here fails for an unknown id.</summary>
public sealed partial class GameData
{
    public static long CharacterIdToFightSkinId(long id) => CharacterTable?[id]?.SkinId ?? 0;
    public static long CharacterIdToClanId(long id) => CharacterTable?[id]?.ClanId ?? 0;
    /// <summary>Several characters may share a skin: the first in the table counts.</summary>
    public static CharacterRecord? FightSkinIdToCharacterRecord(long id) => CharacterTable?.Records.Find(character => character.SkinId == id);
    public static long FightSkinIdToCharacterId(long id) => FightSkinIdToCharacterRecord(id)?.Id ?? 0;
    public static long FightSkinIdToClanUnitId(long skinId) => FightSkinIdToCharacterRecord(skinId)?.ClanUnit ?? 0;
    public static long SkinIdToClanId(long skinId) => CharacterIdToClanId(FightSkinIdToCharacterId(skinId));

    public static string CharacterIdToCharacterNameId(long id) => CharacterTable?[id]?.NameId ?? Digits(id);
    public static string CharacterIdToCharacterName(long id) => GetLocalizedText(CharacterIdToCharacterNameId(id));
    public static string CharacterIdToCharacterNameSpriteName(long id) => $"charanames@{CharacterTable?[id]?.IndividualId ?? 0}";
    public static string CharacterIdToClanNameId(long id) => ClanIdToClanNameId(CharacterIdToClanId(id));
    public static string CharacterIdToClanName(long id) => ClanIdToClanName(CharacterIdToClanId(id));
    public static string CharacterIdToClanDescriptionId(long id) => ClanDataTable?[CharacterIdToClanId(id)]?.DescId ?? Digits(id);
    public static string CharacterIdToClanDescription(long id) => GetLocalizedText(CharacterIdToClanDescriptionId(id));
    public static string CharacterIdToSystemCueSheetName(long characterId) =>
        FightSkinIdToVoiceRecord(CharacterIdToFightSkinId(characterId))?.CueSheetSystem ?? "";

    public static string ClanIdToClanNameId(long id) => ClanDataTable?[id]?.NameId ?? Digits(id);
    public static string ClanIdToClanName(long id) => GetLocalizedText(ClanIdToClanNameId(id));
    public static long ClanIdToDefaultCharacterId(long clanId) => ClanDataTable?[clanId]?.DefaultCharacterId ?? 0;
    public static long ClanIdToDefaultCharacterFightSkinId(long clanId) => CharacterIdToFightSkinId(ClanIdToDefaultCharacterId(clanId));
    public static string ClanIdToCharacterNameSpriteName(long clanId) => CharacterIdToCharacterNameSpriteName(ClanIdToDefaultCharacterId(clanId));
    public static long ClanIdToNationId(long clanId) => ClanDataTable?[clanId]?.NationId ?? 0;
    /// <summary>White for a clan without a nation.</summary>
    public static Color ClanIdToNationColor(long clanId) =>
        ClanIdToNationId(clanId) is > 0 and var nation && NationIdToRecord(nation) is { } record ? record.ImageColor.ToColor() : Color.White;
    public static NationRecord? NationIdToRecord(long id) => NationTable?[id];
    public static string RaceIdToRaceNameId(long id) => RaceTable?[id]?.ja ?? Digits(id);
    public static string RaceIdToRaceName(long id) => GetLocalizedText(RaceIdToRaceNameId(id));

    public static string FightSkinIdToAssetBundleName(long id) => CharacterSkinTable?[id]?.AssetBundleName ?? "";
    public static string FightSkinIdToFaceAssetName(long id) => CharacterSkinTable?[id]?.FaceAssetName ?? "";
    /// <summary>The id of a text with the name in Latin letters.</summary>
    public static string FightSkinIdToCharacterAlphabetName(long fightSkinId) => CharacterSkinTable?[fightSkinId]?.FightStartName ?? "";
    public static string FightSkinIdToVoiceId(long fightSkinId) => CharacterSkinTable?[fightSkinId]?.CharacterVoiceId ?? "";
    public static CharacterVoiceRecord? FightSkinIdToVoiceRecord(long fightSkinId) => CharacterVoiceTable?[FightSkinIdToVoiceId(fightSkinId)];
    public static string FightSkinIdToCharacterName(long id) => CharacterIdToCharacterName(FightSkinIdToCharacterId(id));
    public static string FightSkinIdToCharacterNameSpriteName(long id) => CharacterIdToCharacterNameSpriteName(FightSkinIdToCharacterId(id));
    public static string FightSkinIdToClanName(long id) => CharacterIdToClanName(FightSkinIdToCharacterId(id));

    /// <summary>The id in place of a missing name: developers see which one it is, players see nothing.</summary>
    private static string Digits(long id) => DebugHelper.IsDebugBuild ? $"{id}" : "";
}
