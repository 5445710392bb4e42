using System.Text.RegularExpressions;
using Client.DataModel.Tables;
using Sixfold.Engine;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// Every great card has an entrance of its own, made of parts that the cut-in screen has. Voices have the cues for the rides that they call out.
/// Abilities name effects that exist.
/// </summary>
public sealed partial class TableRules
{
    private void Rides()
    {
        var (ways, screen) = (Source("motion/fight/entrances.clip"), Source("ui/fight/Fight_Cutin.ui"));
        string[] clips = [.. Entrance().Matches(ways.Text).Select(clip => clip.Groups[1].Value)], cues = Tables.Voices.Cues(compiler.Content, "fight");
        string[] lights = [.. Engine.Layouts.Children(screen.Path, screen.Text, "Lights")],
            papers = [.. Engine.Layouts.Children(screen.Path, screen.Text, "Papers")];
        var entrances = All<CardEntranceRecord>();
        foreach (var entrance in entrances)
        {
            Named(entrance, "entrance", entrance.Way, clips);
            Named(entrance, "light", entrance.Light, lights);
            Named(entrance, "paper", entrance.Paper, papers);
            Named(entrance, "sound", entrance.Sound, cues);
        }

        Distinct(entrances, entrance => $"{entrance.Way} with light {entrance.Light} and paper {entrance.Paper}", "the entrance");
        var example = $"entrance {clips.FirstOrDefault()}  light {lights.FirstOrDefault()}  paper {papers.FirstOrDefault()}  sound …";
        foreach (var card in All<UnitRecord>().Where(card => card.Rarity == (int)Rarity.RRR && !card.IsSp))
            if (!entrances.Exists(entrance => entrance.Id == card.AbilityGroupId))
                Wrong(card, $"{card.Name} is a triple rare and comes in like any other: '{example}'");
        foreach (var ride in All<RideVoiceRecord>())
            if (_data.Get<CharacterVoiceTable>()[ride.CharacterVoiceId] is { } voice
                && !Tables.Voices.Cues(compiler.Content, voice.CueSheetFight).Contains(ride.CueName))
                Wrong(ride, $"{voice.Id} calls, but content/sound/{voice.CueSheetFight}.sheet has no '{ride.CueName}'");

        string[] shows = [.. Show().Matches(Source("vfx/fight.effects").Text).Select(show => show.Groups[1].Value)];
        foreach (var ability in All<AbilityVFXRecord>()) Named(ability, "show", ability.Names[0]["show_".Length..], shows);

        void Named(object row, string trait, string name, string[] known)
        {
            if (known.Contains(name)) return;
            var near = Problem.Near(name, known);
            Wrong(row, $"there is no {trait} '{name}'{(near == "" ? "; there are " + string.Join(", ", known) : near)}");
        }
    }

    private (string Path, string Text) Source(string name)
    {
        var path = Path.Combine(compiler.Content, name);
        return (path, File.Exists(path) ? File.ReadAllText(path) : "");
    }

    [GeneratedRegex(@"\bshow_(\w+)=")] private static partial Regex Show();

    [GeneratedRegex(@"^clip Entrance(\w+)", RegexOptions.Multiline)]
    private static partial Regex Entrance();
}
