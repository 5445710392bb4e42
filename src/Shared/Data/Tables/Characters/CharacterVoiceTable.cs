/*
 * Maps a text key to the cue sheets of one voice, a sheet for each use.
 * CharacterSkinRecord.CharacterVoiceId holds that key, so renaming a key means changing the skins
 * too.
 */
namespace Client.DataModel.Tables;

/// <summary>The cue sheets of a voice.</summary>
public sealed class CharacterVoiceRecord : MasterRecord<string>
{
    [Asset(AssetKind.Sheet)] public string CueSheetSystem = "";
    [Asset(AssetKind.Sheet)] public string CueSheetFight = "";
    [Asset(AssetKind.Sheet)] public string CueSheetAdventure = "";
    [Asset(AssetKind.Sheet)] public string CueSheetCharacterTalk = "";
    [Asset(AssetKind.Sheet)] public string CueSheetMyroomTalk = "";
}

public sealed class CharacterVoiceTable : MasterTable<string, CharacterVoiceRecord>;
