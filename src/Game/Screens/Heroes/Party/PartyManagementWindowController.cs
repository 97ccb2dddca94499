namespace Brask.Sarvik.UI;

/// <summary>Forms a party before a battle.</summary>
public partial class PartyManagementWindowController : SarvikWindowController, IWindowConfigurable
{
    private Config _config = new();
    private int _currentSlot;
    private string _currentMercenaryId = "";

    public WindowConfig WinConfig => _config;

    public void Configure(WindowConfig? config)
    {
        if (config is Config party)
            Init(party);
    }

    public void Init(Config config) => _config = config;

    /// <summary>Enables the start button if the party may start. Call it after a failed start.</summary>
    public void CheckValidParty() { }

    public void SetSelectedSlot(int slot) => _currentSlot = slot;

    public int GetSelectedSlot() => _currentSlot;

    public void SetSelectedMercenaryId(string id) => _currentMercenaryId = id;

    public string GetSelectedMercenaryId() => _currentMercenaryId;

    public void RefreshWidgets() { }
}
