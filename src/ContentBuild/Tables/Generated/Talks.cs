using System.Globalization;
using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

/// <summary>Turns what fighters say (content/talk) into the tables of the places where it is heard.</summary>
public sealed class Talks
{
    private const int Time = 1, FriendFight = 4, OnTouch = 1, ByItself = 2;
    /// <summary>Longer lines get the longer phrase of their mood.</summary>
    private const int Short = 32;
    /// <summary>A player who comes home every few minutes hears a line for the time of day now and then.</summary>
    private const int TurnMinutes = 15, GreetingMinutes = 4;

    private static readonly Dictionary<string, Func<HomeTalkRecord>> Tabs = new()
    {
        ["home"] = () => new CharacterTalkHomeRecord(),
        ["fight"] = () => new CharacterTalkFightRecord(),
        ["cards"] = () => new CharacterTalkCardRecord(),
        ["shop"] = () => new CharacterTalkShopRecord(),
    };

    /// <summary>Parts of the day: their first hour, and how many hours they last.</summary>
    private static readonly Dictionary<string, (int From, int Count)> Hours =
        new() { ["morning"] = (5, 7), ["noon"] = (12, 3), ["evening"] = (17, 5), ["night"] = (22, 7) };

    private static readonly string[] Logins = [.. Enum.GetNames<DayOfWeek>(), "beginner", "limited", "birthday"],
        Emotes = ["greeting", "praise", "surprise", "thinking", "last"];

    private readonly Rows _rows;
    private readonly Dictionary<string, long> _fighters;
    /// <summary>Skins by voice: the fighter, also in other clothes.</summary>
    private readonly ILookup<string, long> _dressed;
    private readonly ILookup<string, long> _skins;
    private int _greetings;

    private Talks(Rows rows)
    {
        _rows = rows;
        var voices = rows.Of<CharacterSkinRecord>().DistinctBy(s => s.Id).ToDictionary(s => s.Id, s => s.CharacterVoiceId);
        _dressed = rows.Of<CharacterRecord>().Where(c => voices.ContainsKey(c.SkinId)).ToLookup(c => Named(voices[c.SkinId]), c => c.Id);
        _skins = rows.Of<CharacterSkinRecord>().ToLookup(s => Named(s.CharacterVoiceId), s => s.Id);
        _fighters = _dressed.ToDictionary(all => all.Key, all => all.First());
    }

    public static void Add(Rows rows, string content, IEnumerable<(string Path, string Text)> files)
    {
        var talks = new Talks(rows);
        var faces = Motions.Faces(content).Keys;
        foreach (var (path, text) in files)
            if (TalkFile.Read(path, text, talks._fighters.Keys, faces, rows) is { Fighter: not "" } talk && talks._fighters.ContainsKey(talk.Fighter))
                talks.Take(talk.Fighter, talk.Lines);
    }

    private static string Named(string voice) => CultureInfo.InvariantCulture.TextInfo.ToTitleCase(voice);

    private void Take(string name, List<TalkLine> lines)
    {
        var fighter = _fighters[name];
        for (var i = 0; i < lines.Count; i++)
        {
            var (line, id) = (lines[i], fighter * 1000 + i + 1);
            var order = lines.Take(i + 1).Count(l => l.Where == line.Where && l.When == line.When);
            if (Tabs.TryGetValue(line.Where, out var tab))
                foreach (var one in _dressed[name]) Home(tab(), one, one * 1000 + i + 1, line, lines);
            else if (line.Where is "room" or "touched") Room(fighter, id, line);
            else if (line.Where == "greet") Greet(name, line);
            else if (line.Where == "login") Login(fighter, id, line, order);
            else if (line.Where == "emote") Text($"EMOTE_{name.ToUpperInvariant()}_{Array.IndexOf(Emotes, line.When) + 1}", line);
            else Text($"TALK_{name.ToUpperInvariant()}_{line.Where.ToUpperInvariant()}_{order}", line);
        }
    }

    private void Home(HomeTalkRecord row, long fighter, long id, TalkLine line, List<TalkLine> lines)
    {
        (row.Id, row.Character1, row.Text, row.CueName, row.AdvMotion) = (id, fighter, line.Text, Cue(line.Face, line.Text), line.Motion);
        if (Hours.TryGetValue(line.When, out var hours)) (row.ConditionType, row.ConditionValue1, row.ConditionValue2) = Greets(line, lines, hours);
        if (line.When == "friend") row.ConditionType = FriendFight;
        _rows.Add(row, line.Place);
    }

    /// <summary>The lines for a part of the day take turns; each turn begins with its line, and leaves the rest to ordinary ones.</summary>
    private static (int Type, string From, string To) Greets(TalkLine line, List<TalkLine> lines, (int From, int Count) hours)
    {
        var others = lines.FindAll(l => (l.Where, l.When) == (line.Where, line.When));
        var turns = Enumerable.Range(0, hours.Count * 60 / TurnMinutes).Where(turn => turn % others.Count == others.IndexOf(line))
            .Select(turn => new TimeOnly(hours.From, 0).AddMinutes(turn * TurnMinutes)).ToArray();
        return (Time, string.Join('|', turns.Select(Written)), string.Join('|', turns.Select(turn => Written(turn.AddMinutes(GreetingMinutes)))));

        static string Written(TimeOnly time) => time.ToString("HH:mm", CultureInfo.InvariantCulture);
    }

    private void Room(long fighter, long id, TalkLine line)
    {
        var other = line.When == "" ? 0 : _fighters[line.When];
        _rows.Add(new CharacterTalkMyRoomRecord { Id = id, Type = line.Where == "touched" ? OnTouch : ByItself, Characters = [fighter, other] }, line.Place);
        var parts = line.Text.Split(" / ");
        for (var i = 0; i < parts.Length; i++)
        {
            var (part, speaker) = (id * 10 + i, other == 0 ? 1 : 1 + i % 2);
            _rows.Add(new MyroomTalkDataRecord { Id = part, TalkEventGroupId = id, TalkCharacter = speaker, CueName = Cue(line.Face, parts[i]) }, line.Place);
            _rows.Add(new MyroomTalkTextRecord { Id = part, ja = parts[i] }, line.Place);
        }
    }

    /// <summary>
    /// A fighter's lines for the login bonus have the groups FIGHTER000 + 1 to 7 for Sunday to Saturday, 8 for beginners, 9 limited, 10 for the birthday.
    /// </summary>
    private void Login(long fighter, long id, TalkLine line, int order)
    {
        _rows.Add(new LoginBonusTalkTextRecord { Id = id, ja = line.Text }, line.Place);
        _rows.Add(new LoginBonusTalkRecord
        {
            Id = id,
            GroupId = fighter * 1000 + Array.IndexOf(Logins, line.When) + 1,
            Order = order,
            Character = fighter,
            Text = id,
            CueName = Cue(line.Face, line.Text),
            AdvMotion = line.Motion,
        }, line.Place);
    }

    /// <summary>Before a fight the two may be the other way round: then the answer comes first.</summary>
    private void Greet(string name, TalkLine line)
    {
        var said = line.Text.Split(" / ");
        for (var i = 0; i < said.Length; i++)
            _rows.Add(new TextRecord { Id = $"GREET_{name}_{line.When}_{i + 1}".ToUpperInvariant(), ja = said[i] }, line.Place);
        var pairs = from one in _skins[name] from other in _skins[line.When] where name != line.When || one <= other select (one, other);
        var (cue, answer) = (Cue(line.Face, said[0]), Cue(line.Face, said[1]));
        foreach (var (one, other) in pairs)
            _rows.Add(
                new FightStartSetRecord { Id = _greetings++, CharacterSkinId = one, OpponentSkinId = other, CueName = cue, CueNameOppo = answer }, line.Place);
    }

    private void Text(string key, TalkLine line) => _rows.Add(new TextRecord { Id = key, ja = line.Text }, line.Place);

    private static string Cue(string face, string text) => $"talk_{face}_{(text.Length <= Short ? 1 : 2)}";
}
