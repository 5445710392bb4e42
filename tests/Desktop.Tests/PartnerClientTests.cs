using Sixfold.Engine;

namespace Sixfold.Desktop.Tests;

public sealed class PartnerClientTests
{
    /// <summary>Otherwise every ranked fight would begin with the same five cards.</summary>
    [Fact]
    public void A_partner_gives_every_opponent_another_hand()
    {
        using var folder = new TempFolder();
        using var nobody = new HttpClientHandler();
        var opponents = 0;
        var frame = PartnerClient.Open(new() { ["seed"] = "1", ["folder"] = folder.Path }, nobody, _ => _ => { }, _ => $"{++opponents} rest");
        var seeds = new HashSet<uint?>();
        for (var i = 0; i < 20 && frame(0.1); i++) seeds.Add(Loop.Host.Seed);
        Assert.InRange(opponents, 2, 20);
        Assert.Equal(opponents, seeds.Count);
    }
}
