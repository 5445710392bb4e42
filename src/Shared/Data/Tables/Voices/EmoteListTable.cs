namespace Client.DataModel.Tables;

/// <summary>An emote of a character. The search counts ids from 1.</summary>
public sealed class EmoteListRecord : MasterRecord<long>
{
    [Ref("CharacterVoice")] public string CharacterVoiceId = "";
    public int EmoteNumber;
    [Asset(AssetKind.Sheet)] public string CueSheet = "";
    [Asset(AssetKind.Cue, nameof(CueSheet))] public string CueName = "";
    [TextId] public string EmoteText = "";
    public byte ExpressionId;
}

public sealed class EmoteListTable : MasterTable<long, EmoteListRecord>;
