using Client.Scenes.Parcels;

namespace Client.Scenes.Menus;

/// <summary>What the quest and mission screens have in common: they show rewards, lead to where a quest can be done, and run the guide's steps.</summary>
public abstract class LayerQuestListBase<TButton> : LayerMenuButtons<ModelMenuBase, TButton> where TButton : struct, Enum
{
    private protected static TutorialManager Guide => TutorialManager.Instance;

    /// <summary>The terms of a quest or mission, whichever table it is in.</summary>
    protected static (int Condition, long[] SubCondition, long Rewards) TermsOf(long questId) =>
        GameData.QuestTable?[questId] is { } quest ? (quest.Condition, quest.SubCondition, quest.QuestItemGroupId)
        : GameData.EventQuestTable?[questId] is { } @event ? (@event.Condition, @event.SubCondition, @event.QuestItemGroupId)
        : (0, [], 0);

    /// <summary>Fetches the quests and shows them. Without an answer the screen closes.</summary>
    protected IEnumerator StateGetQuestList_(StateStack s)
    {
        yield return MenuStateDelegates.CoStateGetQuestList(s);
        if (s.Error != 0) PushStatePullLayer(s);
        else ShowQuests();
    }

    protected virtual void ShowQuests() { }

    /// <summary>Shows all that these quests give.</summary>
    protected void ShowItemDialog(StateStack s, IEnumerable<long> questIds, string title, string body, bool isBlackFrame)
    {
        var items = RewardsOf(questIds);
        if (items.Count > 0) ShowThings(s, items, title, body, isBlackFrame);
    }

    /// <summary>Shows a tapped reward: a single item, or everything that a quest gives.</summary>
    protected void TellReward(StateStack s, long about, bool isBlackFrame)
    {
        if (RewardsOf([about]) is { Count: > 0 } all) ShowThings(s, all, "HOME_QUEST_REWARDS", "HOME_QUEST_REWARDS_BODY", isBlackFrame);
        else MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, about, isBlackFrame);
    }

    protected static List<ItemDialogRecord> RewardsOf(IEnumerable<long> questIds) =>
        [.. questIds.Select(id => TermsOf(id).Rewards)
            .SelectMany(rewards => (GameData.QuestItemTable?.Records ?? []).Where(item => item.QuestItemGroupId == rewards))
            .Select(item => new ItemDialogRecord(item.Type, item.ItemId, item.Count))];

    protected void ShowThings(StateStack s, List<ItemDialogRecord> items, string title, string body, bool isBlackFrame) =>
        LayerMenuItemDialog.Open(s, this, items, DialogTexts.ToRead(title, body), isBlackFrame);

    /// <summary>Closes the screen; the one that opened it goes where the quest can be done.</summary>
    protected void Jump(StateStack s, QuestInfoRecord quest)
    {
        var fighter = GameData.CharacterTable?[TermsOf(quest.QuestId).SubCondition.ElementAtOrDefault(0)];
        var target = quest.JumpId == (int)QuestJumpId.CharacterFightTop && fighter != null
            ? new MenuTransitionData(new Parcel(new CharacterFightParcel(fighter.ClanId)))
            : GameData.QuestJumpIdToMenuTransitionData(quest.JumpId);
        if (target == null) return;
        Model!.MenuTransitionData = target;
        PushStateClose(s);
    }

    /// <summary>Runs the guide's steps on this screen, until one waits for the player or all are done.</summary>
    protected IEnumerator StateTutorial_(StateStack s) => Guide.CoRunStep(s, this);
}
