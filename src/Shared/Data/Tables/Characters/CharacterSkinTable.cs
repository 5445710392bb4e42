/*
 * Ties asset bundles, a face and a voice to an id shared with FightSkinRecord, whose own mark
 * points back here.
 */
namespace Client.DataModel.Tables;

/// <summary>The art, face and voice of a fight skin.</summary>
[Ref("FightSkin")]
public sealed class CharacterSkinRecord : MasterRecord<long>
{
    [Asset(AssetKind.Bundle)] public string AssetBundleName = "";
    [Asset(AssetKind.Bundle)] public string P2DAssetBundleName = "";
    [Asset(AssetKind.Bundle)] public string M3DAssetBundleName = "";
    public string FaceAssetName = "";
    /// <summary>
    /// Text, because CharacterVoiceRecord is keyed by string and not by number.
    /// </summary>
    [Ref("CharacterVoice")] public string CharacterVoiceId = "";
    [Ref("ClanData")] public byte SkinClan;
    [TextId] public string FightStartName = "";
}

public sealed class CharacterSkinTable : MasterTable<long, CharacterSkinRecord>;
