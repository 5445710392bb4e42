using System.Reflection;
using Client.Scenes.Fight;

namespace Sixfold.Game.Menus.Tests;

public class MatchingDoorTests
{
    /// <summary>An opponent may leave at the very moment when they are found: then the search continues behind a closed door.</summary>
    [Fact]
    public void Nobody_steps_through_a_door_that_was_closed_again()
    {
        var stage = new Stage();
        var door = new SceneObject("Door").Add<MatchingDoor>();
        var known = new SceneObject("Known", door.Transform);
        typeof(MatchingDoor).GetField("_known", BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(door, known);
        door.Open(new(null, null, null, null), new SettingData.Player(), new SettingData.Player());
        stage.Frames(30);
        Assert.True(known.Active);

        door.Close();
        door.Open(new(null, null, null, null), new SettingData.Player(), new SettingData.Player());
        stage.Frames(3);
        door.Close();
        stage.Frames(30);
        Assert.False(known.Active);
    }
}
