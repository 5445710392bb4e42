namespace Client.Scenes.Menus;

/// <summary>A newcomer's first days.</summary>
public sealed class LayerLoginBonusBeginner : LayerLoginBonusShowBase
{
    protected override IEnumerator CoShow()
    {
        Talk(0);
        yield return CoWaitForNext();
        yield return CoReceive();
        yield return CoEnd();
    }
}
