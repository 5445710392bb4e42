using Nexa;

namespace Client.Scenes.FightResult;

/// <summary>Several fights at once, one row each. The first is shown at leisure, and each next one a third faster.</summary>
public sealed class UIResultPartsQuickDropItem : Component
{
    private const float Longest = 1.2f, Shortest = 0.15f, Opens = 0.35f;
    /// <summary>How many rows appear in each frame after a tap. There can be hundreds, and all in one would stop the picture.</summary>
    private const int AtOnce = 40;

    [Scene] private ScrollArea? _dropItemList;
    [Scene] private SceneObject? _resultPartsDropNode;

    private LayerFightResultTop _screen = null!;
    private IGrouping<int, DropItemData>[] _fights = [];

    public void SetUp(LayerFightResultTop screen, ResultFightResponse answer) =>
        (_screen, _fights) = (screen, [.. DropItemData.Of(answer, withBoss: false).GroupBy(drop => drop.Index).OrderBy(fight => fight.Key)]);

    public IEnumerator ShowDropItem()
    {
        var pace = _screen.Pace;
        pace.Begin();
        var (seconds, most) = (Longest, _fights.Select(fight => fight.Count()).DefaultIfEmpty().Max());
        foreach (var fight in _fights)
        {
            var row = World.Copy(_resultPartsDropNode!, _dropItemList!.Content).Get<UIResultPartsDropItem>()!;
            GameHelper.SetActive(row, true);
            row.SetUp(_screen, [.. fight], fight.Key, most);
            row.ShowAllDropItem(Math.Min(seconds, Opens));
            pace.Play("item_get", fight.Key - 1);
            if (pace.IsHurried && fight.Key % AtOnce != 0 && fight != _fights[^1]) continue;
            // The content only grows in the next frame.
            yield return null;
            _dropItemList.Position = default;
            yield return pace.Wait(seconds);
            seconds = Math.Max(Shortest, seconds * 2 / 3);
        }
    }
}
