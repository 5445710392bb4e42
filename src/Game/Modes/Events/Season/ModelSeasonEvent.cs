namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The season event as it stands for the player.</summary>
public sealed partial class ModelSeasonEvent : ModelMenuBase
{
    public enum FeverTimeState { None, Normal, Fever, Wait }

    /// <summary>An unknown story changes nothing.</summary>
    public void UpdateStoryInfoRecord(long storyId, bool isReceived) => NotBuilt.Answer();
}

public sealed partial class LayerSeasonEventTop : LayerMenuBase<ModelSeasonEvent>
{
    /// <summary>What a square with a card gives.</summary>
    public enum SpecialCardSquareType { None, SpecialCard, Token }
}

public sealed partial class LayerSeasonEventFeverTime : LayerMenuBase<ModelSeasonEvent>
{
    /// <summary>What turns the wheel: a throw, gems, or a won fight.</summary>
    public enum RouletteType { None, Normal, GemFever, WinFightFever }
}
