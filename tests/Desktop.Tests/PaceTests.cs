using Sixfold.Engine;

namespace Sixfold.Desktop.Tests;

public sealed class PaceTests
{
    /// <summary>Otherwise screens would take three times as long to react, and taps would be lost meanwhile.</summary>
    [Fact]
    public void A_machine_that_draws_ten_pictures_a_second_still_takes_thirty_steps()
    {
        var host = new HeadlessHost();
        Loop.Start(host);
        var pace = new Pace();
        for (var pictures = 0; pictures < 10; pictures++)
        {
            host.Step = 0.001;
            pace.Hurry(catchesUp: true);
            host.Step = 0.1;
            Loop.Frame();
        }

        Assert.InRange(Clock.Frame, 28, 30);
    }
}
