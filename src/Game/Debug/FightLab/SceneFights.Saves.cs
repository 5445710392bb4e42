using Client.Scenes.Fight;

namespace Sixfold.Game.FightLab;

public sealed partial class SceneFights
{
    /// <summary>The state of the random numbers isn't saved: it is derived from the position whenever the game saves and whenever a fight is resumed.</summary>
    private bool _reseeds;

    /// <summary>Plays a fight, then continues from every nth of its saves. Returns the first line of each ending that came out differently.</summary>
    public List<string> PlayFromSaves(Func<SettingData> settings, uint seed, int every = 1)
    {
        _reseeds = true;
        var saves = new List<byte[]>();
        Saving = () => saves.Add(StateFile());
        var whole = Fingerprint.Of(Play(settings(), seed));
        Saving = null;
        var differences = new List<string>();
        // The last save is that of the finished fight.
        for (var i = 0; i < saves.Count - 1; i += every)
        {
            var resumed = settings();
            resumed.SavedFilePath = GameData.GetFightContextDataPath(SaveDataFormat.Encrypted);
            FileHelper.WriteBytes(resumed.SavedFilePath, saves[i]);
            differences.AddRange(Fingerprint.Changes(whole, Fingerprint.Of(Play(resumed, seed))).Take(1).Select(line => $"from save {i + 1}: {line}"));
        }

        _reseeds = false;
        return differences;
    }

    private byte[] StateFile()
    {
        FightUtil.SaveContext(Scene.Context, SaveDataFormat.Encrypted);
        return FileHelper.ReadBytes(GameData.GetFightContextDataPath(SaveDataFormat.Encrypted))!;
    }

    private void OnSaving()
    {
        Saving?.Invoke();
        if (_reseeds) Chance.Decide.Reset(Stable.Hash(Fingerprint.Text(Scene.Context)));
    }
}
