using Engine;

namespace Brask.Pellam;

/// <summary>Gives the label of its object the text of an identifier, in the player's language and its font.</summary>
public sealed class Localization : Component
{
    /// <summary>Identifiers and plain words. Empty: the text stays, only the font changes.</summary>
    [Translated] public string LOC_ID = "";

    public void Refresh()
    {
        if (Get<Label>() is not { } label || LocalizationManager.Instance is not { } manager)
            return;
        label.Font = manager.LocFont ?? label.Font;
        if (LOC_ID.Length > 0)
            label.TextKey = LOC_ID;
    }

    protected override void OnStart() => Refresh();
}
