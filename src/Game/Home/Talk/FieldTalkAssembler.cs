using Client.DataModel.Tables;
using Plinth.AssetBundles;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>Chooses conversations between exactly the characters who stand together in the room.</summary>
public sealed class FieldTalkAssembler : TalkAssembler
{
    private const string Bundle = "scenetalk/myroom";

    /// <summary>A conversation. A line's speaker is an index into its characters.</summary>
    private sealed record GroupData(long Id, int Type, long[] Characters, (int Speaker, string Text, string Cue)[] Lines);

    private readonly List<GroupData> _groupTable = [];

    public override IEnumerator CoStateLoadAssets_(StateStack s, HomeTopScene tab)
    {
        _groupTable.Clear();
        string[] names = ["charactertalkmyroomtable", "myroomtalkdatatable", "myroomtalktexttable"];
        var tables = new object?[names.Length];
        for (var i = 0; i < names.Length; i++)
        {
            var table = i;
            yield return AssetBundleManager.CoTake<DataAsset>(Bundle, names[i], asset => tables[table] = asset?.Data);
        }

        if (tables is not [CharacterTalkMyRoomTable talks, MyroomTalkDataTable lines, MyroomTalkTextTable texts])
        {
            Log.Warn("The room has no talk: a table is missing");
            yield break;
        }

        Take(talks, lines, texts);
        IsPrepared = true;
    }

    public void Take(CharacterTalkMyRoomTable talks, MyroomTalkDataTable lines, MyroomTalkTextTable texts)
    {
        var linesOf = lines.Records.ToLookup(l => l.TalkEventGroupId);
        foreach (var talk in talks.Records)
        {
            long[] characters = [.. talk.Characters.Where(c => c > 0)];
            // A single line by a character who isn't there rules out the whole conversation.
            if (!linesOf[talk.Id].Any() || linesOf[talk.Id].Any(l => l.TalkCharacter < 1 || l.TalkCharacter > characters.Length)) continue;
            _groupTable.Add(new(
                talk.Id, talk.Type, characters,
                [.. linesOf[talk.Id].Select(l => ((int)l.TalkCharacter - 1, texts[l.Id]?.ja ?? $"myroomtalktexttable に ID:[{l.Id}] がありません", l.CueName))]));
        }
    }

    public override long Choice(List<long> speakerIds, int choiceType)
    {
        var speakers = speakerIds.ToHashSet();
        if (speakers.Count != speakerIds.Count) return 0;
        var fitting = _groupTable.Where(t => t.Type == choiceType && t.Id != PreviousTalkId && speakers.SetEquals(t.Characters)).ToArray();
        return fitting.Length == 0 ? 0 : Chance.Show.Pick(fitting).Id;
    }

    public override List<TalkInfo> Assemble(Speaker starter, List<GroupInfo> groups)
    {
        CameraTarget = false;
        if (groups.Find(g => g.Speakers.Exists(s => s.Id == starter.Id)) is not { } group) return [];
        var lines = new List<TalkInfo>();
        if (_groupTable.Find(t => t.Id == group.TalkId) is { } talk)
        {
            PreviousTalkId = talk.Id;
            lines.AddRange(talk.Lines.Select(l => new TalkInfo { SpeakerId = talk.Characters[l.Speaker], Text = l.Text, Voice = l.Cue }));
        }

        if (group.MoveCamera) (CameraTarget, CameraTargetTo) = (true, group.IconWorldPos + new Vector3(0, 0.5f, 0));
        GameHelper.SetActive(group.Icon, false);
        group.Selected = true;
        return lines;
    }
}
