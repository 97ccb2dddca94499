namespace Brask.Sarvik.UI;

/// <summary>Hears which heroes are picked.</summary>
public interface ICardSelectedListener
{
    void OnCharactersSelectedChange(List<string> selectedIds);

    /// <summary>There is nobody to pick.</summary>
    void NocardTrigger();
}
