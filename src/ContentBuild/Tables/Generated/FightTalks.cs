using System.Text;
using Client.DataModel.Tables;
using Sixfold.Shared;

namespace Sixfold.ContentBuild.Tables;

/// <summary>
/// What opponents say during the fights of episodes. A row of the table says when; the step at the same place in the fight's script shows it.
/// Both difficulties of an episode share its talks.
/// </summary>
public static class FightTalks
{
    private const int ShortestSeconds = 3, LongestSeconds = 5, LettersPerSecond = 14;
    private const string AfterBattle = "Battle_End", LightGoesOut = "DamageCheck_NpCheckTrigger";
    /// <summary>A condition that holds until the step of its argument has been said. The misleading name is as old as the table.</summary>
    private const string Unsaid = "IsDone";

    /// <summary>
    /// The fight takes the first row whose moment has come. If a healing card saves the last light, the row before is taken instead,
    /// and its step says nothing. A remark about some lost lights is old news once only one is left.
    /// </summary>
    private static readonly (FightMoment? Says, string Phase, string Turn, string Whose, string Type, int Argument)[] Steps =
    [
        (FightMoment.Last, AfterBattle, "Both", "Oppo", Unsaid, 0),
        (FightMoment.Hurt, AfterBattle, "Both", "Oppo", Unsaid, 0),
        (FightMoment.Begin, "DrawPhase_Main", "Both", "Oppo", "None", 0),
        (null, LightGoesOut, "Player", "Oppo", "TriggerHeal", 0),
        (FightMoment.Won, LightGoesOut, "Player", "Oppo", Unsaid, 4),
        (null, LightGoesOut, "Oppo", "Player", "TriggerHeal", 0),
        (FightMoment.Lost, LightGoesOut, "Oppo", "Player", Unsaid, 6),
    ];

    public static void Add(Rows rows, IEnumerable<StoryText> stories)
    {
        var (skins, voices) =
            (rows.Of<CharacterRecord>().ToLookup(c => c.Id, c => c.SkinId), rows.Of<CharacterSkinRecord>().ToLookup(s => s.Id, s => s.CharacterVoiceId));
        var number = 0;
        foreach (var story in stories)
        {
            var episodes = Episodes(rows, story).ToArray();
            if (episodes.Length == 0 || story.Talks.Count == 0) continue;
            var lights = episodes.Select(episode => Lights(rows, episode)).Distinct().ToArray();
            if (lights.Length > 1)
                rows.Wrong(new Place(story.File, story.Number), "its easy and its hard fight share their talks, and can't have different numbers of lights");
            foreach (var talk in story.Talks)
            {
                var (place, speaker) = (new Place(story.File, talk.Number), talk.Line.Speakers[0]);
                if (!skins[episodes[0].EmCharId].SelectMany(skin => voices[skin]).Contains(speaker.ToLowerInvariant()))
                    rows.Wrong(place, $"{speaker} doesn't fight here: content/tables/server/MainStoryData.csv says who does");
                rows.Add(new TextRecord { Id = TextId(episodes[0], talk), ja = talk.Line.Text.Replace("{name}", "{0}") }, place);
            }

            for (var i = 0; i < Steps.Length; i++) rows.Add(Row(i, ++number, story, episodes[0], lights[0]), new(story.File, story.Number));
        }
    }

    /// <summary>The scripts that fights run over their boards, by their names.</summary>
    public static IEnumerable<(string Name, string Layout)> Scripts(Compiler compiler)
    {
        var faces = Motions.Faces(compiler.Content);
        return from story in compiler.Stories
               where story.Talks.Count > 0
               from episode in Episodes(compiler.Rows, story).Take(1)
               select ($"StoryStepInfo{TalkId(episode)}", Script(story, episode, faces));
    }

    private static StoryFightTalkRecord Row(int step, int number, StoryText story, MainStoryDataRecord episode, (int Own, int Other) lights)
    {
        var (says, phase, turn, whose, type, argument) = Steps[step];
        return new()
        {
            Id = number,
            StoryId = TalkId(episode),
            StoryCount = step,
            Flag = -1,
            StartPhase = phase,
            Target = turn,
            TypeTarget = whose,
            Type = type,
            Arg00 = argument,
            // A fight that resumes after an interruption doesn't begin again.
            Turn = says == FightMoment.Begin ? 1 : 0,
            Damage = says switch
            {
                FightMoment.Hurt => story.Talks.Find(talk => talk.When == says)?.Gone ?? 0,
                FightMoment.Last or FightMoment.Won => lights.Other - 1,
                FightMoment.Lost => lights.Own - 1,
                _ => 0,
            },
        };
    }

    /// <summary>
    /// The fight goes on beneath the words, and still gets all touches.
    /// The last words have the darkness to themselves, and wait for a tap: nothing is left to play.
    /// </summary>
    private static string Script(StoryText story, MainStoryDataRecord episode, Dictionary<string, int> faces)
    {
        var layout = new StringBuilder($"StoryStepInfo{TalkId(episode)} template:AdditionalDisplayStep\n");
        for (var i = 0; i < Steps.Length; i++)
        {
            layout.Append($"  Step{i} node in=Steps[]\n");
            if (story.Talks.Find(talk => talk.When == Steps[i].Says) is not { } talk) continue;
            var seconds = Math.Clamp(talk.Line.Text.Length / LettersPerSecond + 1, ShortestSeconds, LongestSeconds);
            var isLast = talk.When is FightMoment.Won or FightMoment.Lost;
            var manner = isLast ? "emphasis.type=Fill" : $"blockRayCast=off pauseFight=off waitType=TimeAdvance waitArg={seconds}";
            layout.Append($"    Said{i} node in=SubSteps[] {manner} textWindow.type=Opponent");
            layout.Append($" textWindow.textId1={TextId(episode, talk)} textWindow.textId2={faces[talk.Line.Motion]}\n");
        }

        return layout.ToString();
    }

    private static IEnumerable<MainStoryDataRecord> Episodes(Rows rows, StoryText story) =>
        rows.Of<MainStoryDataRecord>().Where(row => (row.Series, row.Chapter, row.Episode) == story.Episode);

    private static (int Own, int Other) Lights(Rows rows, MainStoryDataRecord episode) =>
        rows.Of<FightRuleRecord>().FirstOrDefault(rule => rule.Id == episode.FightRule) is { MaxDamages: [var own, var other] } ? (own, other) : (6, 6);

    /// <summary>The last digit is the difficulty: the fight always asks for the first one.</summary>
    private static long TalkId(MainStoryDataRecord episode) => episode.Id / 10 * 10 + 1;
    private static string TextId(MainStoryDataRecord episode, FightTalk talk) => $"STORY_TALK_{TalkId(episode)}_{talk.When.ToString().ToUpperInvariant()}";
}
