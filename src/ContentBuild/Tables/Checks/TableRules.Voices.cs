using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

public sealed partial class TableRules
{
    private const int Emotes = 5;

    private void Voices()
    {
        Run(All<EmoteListRecord>(), e => e.Id, 1, "emotes");
        foreach (var voice in All<CharacterVoiceRecord>().Where(v => All<EmoteListRecord>().Count(e => e.CharacterVoiceId == v.Id) != Emotes))
            Wrong(voice, $"{voice.Id} needs {Emotes} emotes");
        var levels = All<BondsLevelDataRecord>();
        Run(levels, l => l.Level, 1, "levels of bonds");
        if (levels.MaxBy(l => l.Level) is { PtRequired: not 0 } last) Wrong(last, "the last level of bonds needs 0 points");
        if (_data.Get<CameraAngleTable>()["Default"] == null) Missing("CameraAngle needs a row Default: else the camera stands in the middle of the board");
    }
}
