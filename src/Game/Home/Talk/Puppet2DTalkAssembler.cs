using System.Globalization;
using Client.DataModel.Tables;
using Plinth.AssetBundles;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>Chooses one line for the character of a home tab.</summary>
public sealed class Puppet2DTalkAssembler : TalkAssembler
{
    private const string Bundle = "scenetalk/home";
    private static readonly ConditionType[] Occasions = [ConditionType.ShopFight, ConditionType.ChampionShip, ConditionType.Event];

    private readonly List<HomeTalkRecord> _table = [];

    /// <summary>Loads the lines ahead while the camera flies to a tab, which opens only when they have loaded.</summary>
    public static void LoadAhead() => AssetBundleManager.LoadAhead(Bundle);

    public override IEnumerator CoStateLoadAssets_(StateStack s, HomeTopScene tab)
    {
        _table.Clear();
        var name = tab switch
        {
            HomeTopScene.Fight => "charactertalkfighttable",
            HomeTopScene.Card => "charactertalkcardtable",
            HomeTopScene.Shop => "charactertalkshoptable",
            _ => "charactertalkhometable",
        };
        // Without a table the characters are silent.
        var lines = AssetBundleManager.CoTake<DataAsset>(Bundle, name, asset => Take((asset?.Data as MasterTable)?.Rows.Cast<HomeTalkRecord>() ?? []));
        while (lines.MoveNext()) yield return null;
        IsPrepared = true;
    }

    public void Take(IEnumerable<HomeTalkRecord> records) => _table.AddRange(records);

    public override List<TalkInfo> Assemble(Speaker starter, List<GroupInfo> groups)
    {
        CameraTarget = false;
        var id = Choice([starter.Id], 0);
        if (_table.Find(r => r.Id == id) is not { } line) return [];
        PreviousTalkId = id;
        var invites = line.ConditionType == (int)ConditionType.FriendFight;
        return
        [
            new()
            {
                SpeakerId = line.Character1,
                Text = invites ? line.Text.Replace("{name}", TalkConditions.FriendName, StringComparison.Ordinal) : line.Text,
                Action = line.AdvMotion,
                Voice = line.CueName,
                HideBalloon = false,
                DisplayButton = invites,
            },
        ];
    }

    public override long Choice(List<long> speakerIds, int choiceType)
    {
        var own = _table.Where(r => r.Character1 == speakerIds[0]).ToArray();
        if (own.Length == 0) return 0;
        HomeTalkRecord[] Of(ConditionType type) => [.. own.Where(r => r.ConditionType == (int)type)];

        static bool IsDue(HomeTalkRecord line) => !TutorialConditions.IsCompleted(int.Parse(line.ConditionValue1, CultureInfo.InvariantCulture));
        var lines = Of(ConditionType.Progress).Where(IsDue).Take(1).ToArray();
        if (lines.Length == 0 && TalkConditions.StatusFriendFight) lines = Of(ConditionType.FriendFight);
        if (lines.Length == 0 && !TalkConditions.StatusGreeting)
            lines = Occasions.Where(type => TalkConditions[type] && Chance.Show.Int(0, 9) % 2 == 1).Select(Of).FirstOrDefault(found => found.Length > 0) ?? [];
        if (lines.Length == 0)
        {
            lines = [.. Of(ConditionType.Time).Where(r => r.Id != PreviousTalkId && Holds(r, Director.CurrentTime)).Take(1)];
            // A greeting uses the line for the time of day, if there is one.
            if (!TalkConditions.StatusGreeting || lines.Length == 0) lines = [.. lines, .. Of(ConditionType.None).Where(r => r.Id != PreviousTalkId)];
        }

        TalkConditions.StatusGreeting = false;
        return lines.Length == 0 ? 0 : Chance.Show.Pick(lines).Id;
    }

    /// <summary>Whether one of a line's periods includes the present: their starts are separated by '|', and so are their ends.</summary>
    private static bool Holds(HomeTalkRecord line, DateTime now) =>
        line.ConditionValue1.Split('|').Zip(line.ConditionValue2.Split('|')).Any(time => Holds(MomentOf(time.First), MomentOf(time.Second), now));

    /// <summary>Both ends are included. Times without a date apply every day, and may extend past midnight.</summary>
    private static bool Holds(DateTime from, DateTime to, DateTime now)
    {
        // Compared to the second, since the ends are written that way.
        now = now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond));
        if (from.Date != default) return from <= now && now <= to;
        now = default(DateTime) + now.TimeOfDay;
        return from <= to ? from <= now && now <= to : from <= now || now <= to;
    }

    private static DateTime MomentOf(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.NoCurrentDateDefault);
}
