/*
 * Checks a map that keeps its entries in an editable list and finds them through a lookup built
 * from that list. Read fills the list directly, so duplicate keys can get in. The tests then
 * follow how lookups, adds and removals keep both sides in step.
 */
namespace Sixfold.Game.Framework.Tests;

public class MapTests
{
    private sealed class Pair : InspectableKvp<string, int>;
    private sealed class Map : InspectableMap<string, int, Pair>;

    private static Map Read(params (string, int)[] pairs)
    {
        var map = new Map();
        foreach (var (key, value) in pairs) map.GetList().Add(new() { Key = key, Value = value });
        return map;
    }

    [Fact]
    public void The_first_of_equal_keys_counts()
    {
        var map = Read(("a", 1), ("a", 2));
        // The tuple is evaluated left to right: Count is 0 until the first lookup reads the list,
        // then 1, since the second "a" is ignored. A missing key gives the default instead of
        // throwing.
        Assert.Equal((0, 1, 1, 0), (map.Count, map["a"], map.Count, map["b"]));
        Assert.False(map.Add("a", 3));
        map.SetValue("a", 3);
        Assert.Equal([3, 2], map.GetList().Select(p => p.Value));
        // With true, the removal also takes the duplicates out of the list, so the second "a"
        // can't surface later.
        Assert.True(map.Remove("a", true));
        Assert.Empty(map.GetList());
        Assert.False(map.ContainsKey("a"));
    }

    [Fact]
    public void An_entry_added_at_once_doesnt_hide_those_added_before()
    {
        var map = Read(("a", 1));
        // This lookup comes first so that the later adds meet a map already in use.
        Assert.True(map.ContainsKey("a"));
        map.Add("b", 2);
        map.Add("c", 3, true);
        Assert.Equal((3, 2, 3), (map.Count, map["b"], map["c"]));
    }

    [Fact]
    public void Layouts_fill_it_by_key_and_copies_get_their_own()
    {
        Loop.Start(new HeadlessHost());
        var template = SceneObject.Template("t").Add<Holder>();
        ((IKeyed)template.Signs).Set("5", "five");
        var copy = World.Copy(template);
        // The text key "5" set above has become the char '5'; changing it in the copy must leave
        // the template's entry alone.
        copy.Signs.SetValue('5', "V");
        Assert.Equal(("V", "five", null), (copy.Signs['5'], template.Signs['5'], copy.Signs['6']));
    }

    private sealed class SignPair : InspectableKvp<char, string>;
    private sealed class Signs : InspectableMap<char, string, SignPair>;
    private sealed class Holder : Component
    {
        [Scene] public MapTests.Signs Signs = new();
    }
}
