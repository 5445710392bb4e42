using Plinth.Process;

namespace Sixfold.Tests.Fight.Board;

public class OverlayTests
{
    private readonly List<string> _told = [];

    private sealed class Screen(string name, List<string> told) : SceneLayerBase
    {
        public override void Initialize(object?[]? argv)
        {
            ExitCode = 0;
            told.Add($"{name} {argv![2]}");
        }

        public override void Reset() => told.Add($"{name} away");
    }

    /// <summary>Drop and Damage share a screen. "close" is done by the open screen itself; "close all" also drops those that are waiting.</summary>
    [Theory]
    [InlineData("Drop", "Zone Drop")]
    [InlineData("Drop, Drop, close", "Zone Drop; Zone away")]
    [InlineData("Drop, Damage, close", "Zone Drop; Zone Damage")]
    [InlineData("Drop, Damage, TriggerInfo, close", "Zone Drop; Info TriggerInfo; Zone away")]
    [InlineData("Drop, Damage, Drop, close", "Zone Drop; Zone Damage")]
    [InlineData("Drop, TriggerInfo, close all, Damage", "Zone Drop; Zone away; Zone Damage")]
    [InlineData("None, Drop", "Zone Drop")]
    public void One_screen_at_a_time(string steps, string told)
    {
        var (zone, info, side) = (new Screen("Zone", _told), new Screen("Info", _told), new PlayerContext());
        var queue = new OverlayController { Model = new() };
        queue.OnEnter();
        for (var i = 0; i < 3; i++) queue.OnUpdate(0);
        foreach (var step in steps.Split(", "))
        {
            if (step == "None") queue.Enqueue(default);
            else if (!step.StartsWith("close")) queue.Enqueue(new(step == "TriggerInfo" ? info : zone, side, Enum.Parse<OverlayId>(step)));
            else queue.CurrentLayer!.ExitCode = step == "close" ? 1 : 2;
            queue.OnUpdate(0);
        }

        Assert.Equal(told, string.Join("; ", _told));
    }
}
