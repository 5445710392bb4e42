namespace Client.Scenes.Fight;

/// <summary>One thing that a story's fight asks for, and what it earns.</summary>
public sealed class UIMenuMission : Component
{
    /// <summary>The mission's place in the list.</summary>
    [Scene] public int Index;
    [Scene] public SceneObject? Separator;
    [Scene] public Image? ClearedImage, RewardIcon;
    /// <summary>Open, done.</summary>
    [Scene] public Sprite[] ClearedSprites = [];
    [Scene] public Label? Description, RewardCount;

    public void Setup(FightContext context, SettingData.Mission? mission)
    {
        var id = mission?.Id ?? 0;
        GameHelper.SetActive(this, id != 0);
        if (id == 0) return;
        if (ClearedImage != null) ClearedImage.Sprite = ClearedSprites.SafeGetElementAt(mission!.Cleared ? 1 : 0);
        if (Description != null)
            Description.Text = context.FightType == FightType.Character ? GameData.GetMissionCondition(id) : GameData.GetStoryMissionCondition(id);
        if (GameData.MissionTable?[id] is not { } record) return;
        if (RewardIcon != null) RewardIcon.Sprite = GameData.ItemIdToSprite(record.ItemId, useDefaultIfMissing: true);
        if (RewardCount != null) RewardCount.Text = $"{record.Count:N0}";
    }

    protected override void OnCreate() => GameHelper.SetActive(Separator, Index != 0);
}
