namespace Client.DataModel;

/// <summary>Names of pictures and models of characters, clans and nations.</summary>
public sealed partial class GameData
{
    public static string FightSkinIdToPuppet2DAssetBundleName(long fightSkinId) => $"char/p2d{fightSkinId:D9}";
    public static string CharacterIdToPuppet2DAssetBundleName(long characterId) => FightSkinIdToPuppet2DAssetBundleName(CharacterIdToFightSkinId(characterId));
    public static string MyRoomCharacterIdToModel3DAssetBundleName(long myroomCharaId) => $"char/m3d{myroomCharaId:D9}";
    public static string FightSkinIdTo2DAssetBundleName(long skinId) => $"char/parts{skinId:D9}";
    public static string CharacterIdTo2DAssetBundleName(long characterId) => FightSkinIdTo2DAssetBundleName(CharacterIdToFightSkinId(characterId));

    public static string FightSkinIdToSkinBuAssetName(long skinId) => $"skinbu{skinId:D9}";
    public static string FightSkinIdToSkinBuAssetBundleName(long skinId) => "skinbus/" + FightSkinIdToSkinBuAssetName(skinId);
    public static string FightSkinIdToSkinWinAssetName(long skinId) => $"skinwin{skinId:D9}";
    public static string FightSkinIdToSkinWinAssetBundleName(long skinId) => "skinwinlose/" + FightSkinIdToSkinWinAssetName(skinId);
    /// <param name="name">"win" or "lose" and the skin's id in nine digits.</param>
    public static string SkinIdToSkinWinLoseAssetName(string name) => "skin" + name;
    public static string SkinIdToSkinWinLoseAssetBundleName(string name) => "skinwinlose/" + SkinIdToSkinWinLoseAssetName(name);
    public static string SkinIdToSkinMidAssetName(long id) => $"skinmid{id:D9}";
    public static string SkinIdToSkinMidAssetBundleName(long id) => "skinmids/" + SkinIdToSkinMidAssetName(id);
    public static string FightSkinIdToSkinAssetName(long skinId) => $"skin@{skinId:D9}";
    public static string FaceSkinIdToSkinAssetName(long skinId) => $"skin@fightresult_face_skin_{skinId:D9}";
    public static string FightSkinIdToSkinBarAssetName(long skinId) => $"skinbar@{skinId:D9}";
    public static string FightSkinIdToClanUnitAssetName(long skinId) => $"clanunit{FightSkinIdToClanUnitId(skinId):D5}";
    public static string FightSkinIdToClanUnitAssetBundleName(long skinId) => "clanunits/" + FightSkinIdToClanUnitAssetName(skinId);

    public static string ClanIdToClanAssetBundleName(long clanId) => $"clans/clan{clanId:D2}";
    public static string CharacterIdToClanAssetBundleName(long characterId) => ClanIdToClanAssetBundleName(CharacterIdToClanId(characterId));
    public static string ClanIdToDeckBarAssetName(long clanId) => $"deckbar@{clanId:D2}";
    public static string SkinIdToDeckBarAssetName(long skinId) => ClanIdToDeckBarAssetName(SkinIdToClanId(skinId));
    public static string ClanIdToClanIconAssetName(long clanId) => $"clanicon@{clanId:D2}";
    public static string ClanIdToClanSelectAssetName(long clanId) => $"clanselecticon@{clanId:D2}";
    public static string ClanIdToClanNameIconAssetName(long clanId) => $"clanname{clanId:D2}";
    public static string ClanIdToClanNameIconAssetBundleName(long clanId) => "clannameicon/" + ClanIdToClanNameIconAssetName(clanId);
    public static string ClanIdToClanFlavorAssetName(long clanId) => $"clanflavor{clanId:D2}";
    public static string ClanIdToClanFlavorAssetBundleName(long clanId) => "clanflavor/" + ClanIdToClanFlavorAssetName(clanId);
    public static string ClanIdToSkinBarAssetName(long clanId) => FightSkinIdToSkinBarAssetName(ClanIdToDefaultCharacterFightSkinId(clanId));
    public static string ClanIdToSkinAssetName(long clanId) => FightSkinIdToSkinAssetName(ClanIdToDefaultCharacterFightSkinId(clanId));
    public static string ClanIdToFaceSkinAssetName(long clanId) => FaceSkinIdToSkinAssetName(ClanIdToDefaultCharacterFightSkinId(clanId));

    /// <summary>For an unknown nation the table's last row is used, the nation "none".</summary>
    public static string NationIdToNationBaseAssetName(long nationId) => NationOrNone(nationId)?.BaseName ?? "";
    public static string NationIdToNationIconAssetName(long nationId) => NationOrNone(nationId)?.IconName ?? "";

    private static Tables.NationRecord? NationOrNone(long nationId) =>
        (nationId > 0 ? NationIdToRecord(nationId) : null) ?? NationTable?.Records.LastOrDefault();
}
