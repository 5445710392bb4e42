using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// Fighters who can't sit at the player's table while an episode's fight runs, whatever the player's deck says:
/// they have left before it, or come only when it's over.
/// </summary>
public static class FightSeats
{
    public static void Add(Rows rows, IEnumerable<StoryText> stories)
    {
        var voices = rows.Of<CharacterSkinRecord>().ToLookup(skin => skin.Id, skin => skin.CharacterVoiceId);
        var people = rows.Of<CharacterRecord>().SelectMany(one => voices[one.SkinId], (one, voice) => (voice, one.IndividualId))
            .ToLookup(p => p.voice, p => p.IndividualId);
        var skins = rows.Of<CharacterRecord>().ToLookup(one => one.SkinId, one => one.IndividualId);
        foreach (var story in stories)
        {
            var away = Away(story).SelectMany(name => people[name.ToLowerInvariant()]).Distinct().ToArray();
            var episodes = rows.Of<MainStoryDataRecord>().Where(row => (row.Series, row.Chapter, row.Episode) == story.Episode);
            foreach (var episode in episodes.Where(row => row.ChangeFightSkinId != 0))
            {
                episode.AwayIndividualIds = [.. away.Select(id => (long)id)];
                if (skins[episode.ChangeFightSkinId].Any(id => away.Contains(id) || id == episode.IndividualId))
                    rows.Wrong(episode, "who takes a seat at the player's table (ChangeFightSkinId) is elsewhere during this fight: choose somebody else");
            }
        }
    }

    private static IEnumerable<string> Away(StoryText story)
    {
        if (story.Parts is not [var before, var after]) return [];
        var (seen, there, place) = (new HashSet<string>(), new HashSet<string>(), "");
        foreach (var line in before.Lines)
        {
            if (line.Deed == StoryDeed.Place) place = line.Text;
            seen.UnionWith(Come(line));
            there.UnionWith(Come(line));
            if (line.Deed == StoryDeed.Exit) there.Remove(line.Text);
        }

        // In another place time has passed, and anybody may have come along.
        seen.UnionWith(after.Lines.TakeWhile(line => line.Deed != StoryDeed.Place || line.Text == place).SelectMany(Come));
        return seen.Except(there);
    }

    private static string[] Come(StoryLine line) => line.Deed == StoryDeed.Enter ? [line.Text] : line.Speakers;
}
