using Client.DataModel.Tables;

namespace Client.Scenes.DebugMenu;

/// <summary>One step of the guide: whether it is done for the server, and for developers.</summary>
public sealed class TutorialStepBanner : Component
{
    [Scene] private Label? _bitNoLabel, _descriptionLabel;
    [Scene] private Toggle? _serverBitToggle, _clientBitToggle;

    public int BitNo { get; private set; }

    public void Setup(TutorialConditionsRecord record, long client, long server)
    {
        BitNo = (int)record.Id;
        Name = $"Banner({BitNo:D2})";
        (_bitNoLabel!.Text, _descriptionLabel!.Text) = ($"{BitNo:D2}", BitNo == 0 ? GameData.GetFixedText("チュートリアル完了") : record.Description);
        (_serverBitToggle!.Value, _clientBitToggle!.Value) = ((server >> BitNo & 1) != 0, (client >> BitNo & 1) != 0);
        // The last row only marks the end of the table.
        _clientBitToggle.Interactable = record.Description != "Max";
    }

    public long MakeClientBits() => _clientBitToggle!.Value ? 1L << BitNo : 0;
}
