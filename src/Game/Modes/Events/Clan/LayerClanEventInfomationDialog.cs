namespace Client.Scenes.Menus.ClanEvent;

/// <summary>How the event's parts work together, with a way into each. Every button closes it; the screen that opened it goes there.</summary>
public sealed class LayerClanEventInfomationDialog : LayerMenuDialogBase
{
    [Scene] private Image[] _pictures = [];

    public static Answer Open(StateStack s, IOpener from, ModelClanEvent model) =>
        WayIn.Dialog<LayerClanEventInfomationDialog>(s, from, "ClanEvent_InfomationDialog", model);

    /// <param name="argv">Answer, camera, the event's model.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (argv.SafeGetElementAt(2) is ModelClanEvent { EventRecord: { } held })
        {
            long[] things = [held.ChallengeItemId, 0, held.TokenId, held.EventCoinId];
            for (var i = 0; i < Math.Min(_pictures.Length, things.Length); i++)
                if (things[i] != 0) _pictures[i].Sprite = GameData.ItemIdToSprite(things[i], true);
        }

        (BackKeyId, CloseId) = (DialogButtonId.Button10, DialogButtonId.Button10);
        Open();
    }
}
