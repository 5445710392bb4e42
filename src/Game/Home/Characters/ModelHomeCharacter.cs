using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>The tables' data about a home skin. Without a row all names are empty, and no figure appears.</summary>
public sealed class ModelHomeCharacter
{
    public ModelHomeCharacter(long homeSkinId)
    {
        HomeSkinRecord = GameData.HomeSkinTable?[homeSkinId];
        CharacterSkinRecord = GameData.CharacterSkinTable?[CharacterSkinId];
        VoiceRecord = GameData.CharacterVoiceTable?[CharacterVoiceId];
    }

    public HomeSkinRecord? HomeSkinRecord { get; }
    public CharacterSkinRecord? CharacterSkinRecord { get; }
    public CharacterVoiceRecord? VoiceRecord { get; }
    public long CharacterSkinId => HomeSkinRecord?.CharacterSkinId ?? 0;
    /// <summary>The speaker's id.</summary>
    public long CharacterId => GameData.FightSkinIdToCharacterId(CharacterSkinId);
    public string CharacterVoiceId => CharacterSkinRecord?.CharacterVoiceId ?? "";
    /// <summary>The figure's bundle, and its template's name in the pool.</summary>
    public string P2DAssetBundleName => CharacterSkinRecord?.P2DAssetBundleName ?? "";
    public string HomeCueSheetName => VoiceRecord?.CueSheetSystem ?? "";
    /// <summary>The number that all skins of one character share.</summary>
    public int IndividualId => HomeSkinRecord?.IndividualId ?? 0;
}
