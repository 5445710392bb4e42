/*
 * Checks when the "stamina is full" notification is planned or cancelled. The test class registers
 * itself as the host's notifier and writes each call to _heard as "in" with the seconds, or "not"
 * for a cancellation. A point takes 300 seconds: 40 of 50 needs 3000, and 2.5 minutes later 2850
 * are left.
 */
using Client.DataModel;
using Client.Scripts;
using Server.Common;
using Sixfold.Game.Boot;

namespace Sixfold.Game.Menus.Tests;

public sealed class NotificationTests : INotifier
{
    private static readonly DateTime Noon = new(2026, 7, 1, 12, 0, 0);
    private readonly List<string> _heard = [];

    /// <summary>Stamina at noon, and the notification planned so many minutes later.</summary>
    [Theory]
    [InlineData(40, 50, 2.5, "in 2850")]
    [InlineData(40, 50, 0, "in 3000")]
    [InlineData(49, 50, 4, "in 60")]
    [InlineData(50, 50, 0, "not")]
    [InlineData(40, 50, 60, "not")]
    [InlineData(70, 50, 0, "not")]
    public void Full_stamina_is_timed_to_the_second(int had, int most, double minutes, string planned)
    {
        var host = new HeadlessHost();
        host.Services[typeof(INotifier)] = this;
        Loop.Start(host);
        Managers.Stand();
        Loop.Frame();
        gv.Instance!.My = new();
        gv.Instance.updateFg(1, had, most, Noon);
        // The time already elapsed since the start is taken off, so that the game's present is
        // exactly noon plus the given minutes.
        Director.SetStartupTime(Noon.AddMinutes(minutes).AddSeconds(-Clock.SinceStart));
        Notifications.UpdateStamina();
        Assert.Equal(planned, _heard[^1]);

        // One observer follows each change, however often the player logs in.
        Notifications.SetupTags();
        Notifications.SetupTags();
        Loop.Frame();
        _heard.Clear();
        gv.Instance.updateStamina(had - 1, Noon);
        Loop.Frame();
        // A second observer from the repeated SetupTags would add a second entry here; cases with
        // nothing to plan still give one, "not".
        Assert.Single(_heard);
        GameOptions.SetStaminaNotificationEnableAndApply(false);
        Assert.Equal("not", _heard[^1]);
    }

    void INotifier.Schedule(int id, int seconds, string title, string text) => _heard.Add($"in {seconds}");
    void INotifier.Cancel(int id) => _heard.Add("not");
    void INotifier.ClearBadge() { }
}
