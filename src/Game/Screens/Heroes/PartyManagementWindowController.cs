namespace Brask.Sarvik.UI;

/// <summary>Forms a party before a battle.</summary>
public class PartyManagementWindowController : SarvikWindowController;
