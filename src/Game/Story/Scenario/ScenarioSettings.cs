namespace Scenario;

/// <summary>What a label in a book stands for.</summary>
public abstract record ScenarioSetting(string Label, string FileName);

/// <param name="Label">The name in the book; for figures, the speaker.</param>
/// <param name="FileName">The file that the hooks look for.</param>
/// <param name="FileType">Which graphic draws it: Custom, Facial, Place, Thing or Video.</param>
public sealed record GraphicSetting(string Label, string FileName, string FileType) : ScenarioSetting(Label, FileName);

public sealed record SoundSetting(string Label, string FileName, string CueSheet) : ScenarioSetting(Label, FileName);

/// <param name="Label">The name in the book.</param>
/// <param name="Type">What the layer holds: films are of the type "Sprite".</param>
/// <param name="SortingLayer">How far in front it is, as a sorting layer of the stage's canvases.</param>
public sealed record LayerSetting(string Label, string Type, string SortingLayer);

/// <summary>The setting sheets of the chapters in use.</summary>
public sealed class ScenarioSettings
{
    public Dictionary<string, GraphicSetting> Characters { get; } = [];
    /// <summary>Places, things and films.</summary>
    public Dictionary<string, GraphicSetting> Textures { get; } = [];
    public Dictionary<string, SoundSetting> Sounds { get; } = [];
    /// <summary>The first one of a type is the default place for such objects.</summary>
    public Dictionary<string, LayerSetting> Layers { get; } = [];

    public ScenarioSettings(IEnumerable<ScenarioBook> sheets)
    {
        foreach (var sheet in sheets)
            foreach (var row in sheet.Rows)
            {
                switch (sheet.Name)
                {
                    case "Character": Characters[row[0]] = new(row[0], row[1], row[2]); break;
                    case "Texture": Textures[row[0]] = new(row[0], row[1], row[2]); break;
                    case "Sound": Sounds[row[0]] = new(row[0], row[1], row[3]); break;
                    case "Layer": Layers[row[0]] = new(row[0], row[1], row[2]); break;
                }
            }
    }
}
