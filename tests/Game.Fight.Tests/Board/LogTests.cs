namespace Sixfold.Tests.Fight.Board;

/// <summary>The fight's history as its reader sees it.</summary>
public class LogTests
{
    private readonly BoardStage _board = new("P1 S=3 R1=2 hand=1 dmg=1 drop=1 | P2 S=3 R1=2 hand=1");

    [Fact]
    public void Each_line_says_who_did_what_and_where()
    {
        var (log, p1, p2) = (_board.Model.LogManager, _board.P1, _board.P2);
        var (ownWing, otherLead, otherWing) = (p1.GetFieldUnitAt(CircleId.R1)!, p2.SpearheadUnit!, p2.GetFieldUnitAt(CircleId.R1)!);
        log.AddBanner(p2, "Battle");
        log.Add1Unit(p1, "Draws", p1.HandUnits[0], 0);
        log.Add1Unit(p2, "Draws", null, 0);
        log.Add1Unit(p1, "Damage", p1.DamagedUnits[0], 0);
        log.Add1Unit(p1, "Drops", p1.DropUnits[0], 0);
        log.AddAttack(p1, "Attacks", ownWing, 9000, otherLead, 10000, 0);
        log.AddBoost(p2, "Boosts", otherWing, 1);
        _board.Stage.Play("look Fight_Log");
        var rows = World.FindAll<LogEntity>().OrderBy(row => log.Records.IndexOf(row.Record!.Log)).ToArray();
        Assert.Equal(
            [
                "Battle",
                $"P1 {p1.HandUnits[0].Name}: Draws cards",
                $"P2 {_board.Model.Context.P2DisplayName}: Draws ?",
                $"P1 {p1.DamagedUnits[0]!.Name}: Damage flame",
                $"P1 {p1.DropUnits[0].Name}: Drops bin",
                $"P1 {ownWing.Name}: Attacks spot_tl 9000 10000 spot_b",
                $"  P2 {otherWing.Name}: Boosts spot_br",
            ],
            rows.Select(Seen));
        Assert.All(rows, row => Assert.Equal(1, row.Group!.Alpha));
    }

    /// <summary>While the player reads earlier lines, new ones don't scroll them away. At the end of the log, new lines come into view.</summary>
    [Theory]
    [InlineData("wait 0.1", true)]
    [InlineData("drag Fight_Log/ScrollRect 0,-300 0.4", false)]
    public void New_lines_come_into_view_only_at_the_end_of_the_log(string touches, bool isSeen)
    {
        var log = _board.Model.LogManager;
        for (var i = 0; i < 30; i++) log.AddBanner(_board.P1, $"{i}");
        _board.Stage.Play($"look Fight_Log\n{touches}\nwait 2");
        log.AddBanner(_board.P1, "new");
        _board.Stage.Frames(10);
        Assert.Equal(isSeen, World.FindAll<LogEntity>().Any(row => row.BannerText!.Text == "new"));
    }

    [Theory]
    [InlineData("Line", "Attacker")]
    [InlineData("Second/Tap", "Target")]
    public void Tapping_an_attack_shows_the_tapped_card(string place, string card)
    {
        var (attacker, target) = (_board.P1.GetFieldUnitAt(CircleId.R1)!, _board.P2.SpearheadUnit!);
        _board.Model.LogManager.AddAttack(_board.P1, "Attacks", attacker, 9000, target, 10000, 0);
        _board.Stage.Play($"look Fight_Log\ntap LogEntity/{place}\nwait 0.5\nexpect Details/NameLabel text \"{(card == "Attacker" ? attacker : target).Name}\"");
    }

    private static string Seen(LogEntity row)
    {
        if (row.Banner!.Object.Active) return row.BannerText!.Text;
        var signs = row.ZoneIcons.Where(icon => icon.Object.Showing).Select(icon => icon.Sprite!.Name.Split('@')[^1]).ToArray();
        var side = Array.IndexOf(row.SideColors, row.Side!.Color) + 1;
        var indent = row.Line!.AnchoredPosition.X > 0 ? "  " : "";
        return $"{indent}P{side} {row.UnitName!.Text}: {row.Text!.Text} " + string.Join(' ', ((string[])[signs.FirstOrDefault("?"), .. row.Powers.Select(power => power.Text), .. signs.Skip(1)]).Where(word => word != ""));
    }
}
