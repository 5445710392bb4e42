using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The prizes for the place. They are already in the letter box; here the player only looks at them.</summary>
public sealed partial class LayerHomeFightSeasonChange
{
    private const float RewardItemAnimationInterval = 0.5f;

    [Scene] public ClipPlayer? RewardAnimation;
    [Scene] public SeasonChangeRewardItem[] RewardItems = [];
    [Scene] public SceneObject? RewardOKButtonObject;

    public int RewardItemCount { get; private set; }

    private void CreateRankingReward_(int group)
    {
        var prizes = (GameData.RankingRewardGroupTable?.Records ?? [])
            .Where(row => row.RankingRewardGroupId == group && row.MaxRank <= MyLegendRank && MyLegendRank <= row.MinRank)
            .Take(RewardItems.Length).ToArray();
        RewardItemCount = prizes.Length;
        for (var i = 0; i < RewardItems.Length; i++)
        {
            GameHelper.SetActive(RewardItems[i], false);
            if (i < prizes.Length) RewardItems[i].Setup(prizes[i].Type, prizes[i].ItemId, prizes[i].Count, Model!.GetItemKit(), OnClickedItemThumbnail);
        }
    }

    private IEnumerator SqStateRewardIn_(StateStack s)
    {
        GameHelper.SetActive(RewardOKButtonObject, false);
        LegendSeasonAnimator!.Trigger("RewardIn");
        while (RewardAnimation?.Object.Showing != true) yield return null;
        yield return null;
        while (RewardAnimation.Playing && !_isTapped) yield return null;
        var isHurried = _isTapped;
        for (var i = 0; i < RewardItemCount; i++)
        {
            GameHelper.SetActive(RewardItems[i], true);
            if (isHurried) continue;
            SoundManager.Play(Sounds, "prize");
            for (float time = 0; time < RewardItemAnimationInterval && !isHurried; time += Clock.Delta)
            {
                yield return null;
                isHurried |= _isTapped;
            }
        }

        GameHelper.SetActive(RewardOKButtonObject, true);
        while (Clicked.Id != LayerFightReceptionSeasonChangeEventId.OK)
        {
            if (Clicked.Id == LayerFightReceptionSeasonChangeEventId.ItemDetail)
            {
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, Clicked.About, isBlackFrame: false);
            }

            yield return null;
        }

        SoundManager.PlayCommon("decide_big");
    }
}

/// <summary>A prize in a circle of light, which is larger for cards than for coins.</summary>
public sealed class SeasonChangeRewardItem : Component
{
    [Scene] public UIItemEyeCatch? EyeCatch;
    [Scene] public Transform? CircleAreaTransform;
    [Scene] public Label? CountLabel;
    [Scene]
    public Vector2 FurnitureCircleAreaScale = new(1, 1), CardCircleAreaScale = new(1.4f, 1.6f),
        HonoursCircleAreaScale = new(1.6f, 0.9f), CommonCircleAreaScale = new(1, 1);

    public Action<long>? OnSelectedCallback { get; set; }

    public void Setup(int type, long itemId, int count, ItemKit? kit, Action<long>? callback)
    {
        EyeCatch?.Setup(type, itemId, kit);
        CountLabel?.Text = $"{count:N0}";
        OnSelectedCallback = callback;
        var scale = (gv.ItemType)type switch
        {
            gv.ItemType.Card or gv.ItemType.SpCard => CardCircleAreaScale,
            gv.ItemType.Title => HonoursCircleAreaScale,
            gv.ItemType.Furniture => FurnitureCircleAreaScale,
            _ => CommonCircleAreaScale,
        };
        CircleAreaTransform?.LocalScale = new(scale, 1);
    }

    [SceneCall] public void OnSelected() => OnSelectedCallback?.Invoke(EyeCatch?.ObjectId ?? 0);
}
