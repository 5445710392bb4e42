namespace Client.Scenes.Menus;

/// <summary>The screens that the tutorial explains, and that a player's grade opens.</summary>
public enum TutorialScene
{
    None, Home, FightersQuest, Story, Recovery, BuyGem, Notice, Mission, Present, ShpReward, TrainingFight, ChallengeFight, Item, Material,
    DataLinkage, CardTop, CardList, ShopTop, BuyPack, Exchange, CharacterChange, CharacterFight, DeckBoard, DeckRecommend, DeckOrganization,
    MyRoom, FightTop, Friend, FriendFight, Ranking, ShopFight, EventBanner,
    /// <summary>None of them: never closed.</summary>
    Max = 60,
}
