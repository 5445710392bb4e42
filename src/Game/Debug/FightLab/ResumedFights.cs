using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

/// <summary>Continues from the saves of a fight, from all or from every nth. The rest must come out the same each time.</summary>
public sealed class ResumedFights(Func<LabFight> begin, int every = 1)
{
    private readonly List<(byte[] File, SortedDictionary<string, string> Fight)> _saves = [];

    private static string Path => GameData.GetFightContextDataPath(SaveDataFormat.Encrypted);

    /// <summary>Also writes the first line that came out differently.</summary>
    public JsonMap Play(TextWriter differences)
    {
        var whole = begin();
        var referee = new Referee(whole);
        referee.Saving += () => Save(whole.Fight);
        referee.Start();
        referee.Play();
        _saves.Add(([], Fingerprint.Of(whole.Fight)));

        var (saves, same) = (0, 0);
        for (var i = 0; i < _saves.Count - 1; i += every, saves++)
        {
            if (Resume(i) is not { } difference) same++;
            else if (same == saves) differences.WriteLine($"resumed from save {i + 1}: {difference}");
        }
        return new() { ["saves"] = saves, ["same"] = same, ["reason"] = LabFight.EndOf(whole.Fight) };
    }

    private void Save(FightContext fight)
    {
        FightUtil.SaveContext(fight, SaveDataFormat.Encrypted);
        _saves.Add((FileHelper.ReadBytes(Path)!, Fingerprint.Of(fight)));
        Reseed(fight);
    }

    /// <summary>The first line that came out differently, or null.</summary>
    private string? Resume(int from)
    {
        var lab = begin();
        FileHelper.WriteBytes(Path, _saves[from].File);
        foreach (var player in lab.Fight.Players) player.RemoveAllFieldObjects();
        if (!FightUtil.LoadContext(lab.Fight, SaveDataFormat.Encrypted)) return "it can't be read";
        foreach (var player in lab.Fight.Players) player.SyncFieldObjects();

        var at = from;
        string? difference = null;
        void Compare()
        {
            difference ??= at < _saves.Count
                ? Fingerprint.Changes(_saves[at].Fight, Fingerprint.Of(lab.Fight)).Select(line => $"at save {at + 1} {line}").FirstOrDefault()
                : "it doesn't end";
            at++;
        }

        var referee = new Referee(lab);
        referee.Saving += Compare;
        referee.Saving += () => Reseed(lab.Fight);
        while (!lab.Fight.HasJudged && !LabFight.IsTooLong(lab.Fight) && difference == null) referee.Step();
        Compare();
        return difference;
    }

    /// <summary>The state of the random numbers isn't saved.</summary>
    private static void Reseed(FightContext fight) => Chance.Decide.Reset(Stable.Hash(Fingerprint.Text(fight)));
}
