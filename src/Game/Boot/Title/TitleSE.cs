using Plinth.Media.Middleware;

namespace Client.Scenes.Title;

/// <summary>The voice of the fighter who greets the player at this start. The clips of the logos and the title call the lines.</summary>
public sealed class TitleSE : Component
{
    public enum SeCategory { Publisher, Developer, Title }

    /// <summary>The fighters with lines for the title.</summary>
    public static readonly long[] Speakers = [101, 102, 103, 202, 208];

    private const string Sheet = "title";

    public long CharacterId { get; private set; }

    public void SetCharacterId(long id) => CharacterId = id;

    [SceneCall] public void PlayPublisherSe() => Play(SeCategory.Publisher);
    [SceneCall] public void PlayDeveloperSe() => Play(SeCategory.Developer);

    /// <summary>Says the game's name.</summary>
    [SceneCall] public void PlayTitleCall() => Play(SeCategory.Title);

    public string GetCueName(SeCategory category)
    {
        var line = category switch { SeCategory.Publisher => 2, SeCategory.Developer => 3, _ => 1 };
        return $"c{CharacterId}a_0_{line}000{(CharacterId == 101 ? 1 : 0)}";
    }

    private void Play(SeCategory category) => VoiceManager.Play(Sheet, GetCueName(category));
}
