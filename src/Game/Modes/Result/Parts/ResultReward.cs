using Client.Scenes.Menus;

namespace Client.Scenes.FightResult;

/// <summary>A reward that has just been reached, in the spotlight for a moment.</summary>
public sealed class ResultReward : Component
{
    private const float Bursts = 0.9f, MeantForBefore = 0.15f;

    [Scene] private Transform? _thing;
    [Scene] private UIItemThumbnail? _item;
    [Scene] private Label? _nameLabel;

    /// <param name="screen">The screen whose pace it follows.</param>
    /// <param name="id">The item.</param>
    /// <param name="count">How many.</param>
    /// <param name="step">Its number among several rewards in a row.</param>
    public IEnumerator Show(LayerFightResultTop screen, long id, long count, int step = 0)
    {
        screen.Pace.Begin(MeantForBefore);
        _item?.Setup(id, screen.Model!.GetItemKit());
        _nameLabel?.Text = new ModelItem(id, (int)count).NameAndCount;
        GameHelper.SetActive(this, true);
        screen.Pace.Play("item_get", step);
        screen.Pace.Move(0.35f, t => _thing?.LocalScale = new(t), Ease.OutBack);
        yield return screen.Pace.Wait(Bursts);
        GameHelper.SetActive(this, false);
    }
}
