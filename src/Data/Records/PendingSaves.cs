namespace Brask.Client.Model;

/// <summary>
/// A record's saves that the server hasn't answered yet. A lost request is repeated, perhaps after a later one. So when
/// several saves were under way, nobody knows which of them the server carried out last.
/// </summary>
public sealed class PendingSaves
{
    private int count;
    private bool hadSeveral;

    public bool Any => count > 0;

    public void Begin()
    {
        count++;
        hadSeveral |= count > 1;
    }

    /// <returns>True when all are answered, but the record must be saved once more to be certain.</returns>
    public bool End()
    {
        count--;
        if (Any || !hadSeveral)
            return false;
        hadSeveral = false;
        return true;
    }
}
