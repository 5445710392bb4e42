using Client.Scenes.Menus;
using Sixfold.Game.FightLab;

namespace Sixfold.Tests.Fight;

public class MatchmakerTests
{
    [Theory]
    [InlineData("", true)]
    [InlineData("no name", true)]
    [InlineData("cut", false)]
    [InlineData("unknown card", false)]
    [InlineData("no damage", false)]
    public void A_remote_player_counts_only_if_complete(string fault, bool counts)
    {
        LabFight.Begin();
        var sent = LabFight.Settings().P2!;
        if (fault == "no name") sent.UserName = null!;
        if (fault == "unknown card") sent.DeckItems = [.. sent.DeckItems[1..], new() { UnitId = 5 }];
        if (fault == "no damage") sent.MaxDamage = 0;
        var bytes = sent.ToBytes();
        Assert.Equal(counts ? sent.UserName ?? "" : null, RoomFightUtil.ReadPlayer(fault == "cut" ? bytes[..(bytes.Length / 2)] : bytes)?.UserName);
    }

    /// <summary>Whatever is damaged, the only result is a warning.</summary>
    [Fact]
    public void Damaged_bytes_throw_nothing()
    {
        LabFight.Begin();
        var bytes = LabFight.Settings().P2!.ToBytes();
        for (var i = 0; i < bytes.Length; i++)
            foreach (var value in (byte[])[0, 0x7f, 0xc1, 0xff])
            {
                var damaged = (byte[])bytes.Clone();
                damaged[i] = value;
                RoomFightUtil.ReadPlayer(damaged);
            }
    }
}
