/*
 * A component for templates to fill: its stored fields take objects by name, and its handlers
 * write what reached them into Calls.
 */
namespace Engine.Tests.Templates;

public class HeroCard : Component
{
    /// <summary>
    /// Not nullable, so the content check demands it; _Might may stay empty.
    /// </summary>
    [Stored] private Mark _Portrait = null!;
    [Stored] private Mark? _Might = null;
    [Stored] private List<Mark> _Stars = [];
    [Stored] private HeroParts _Parts = new();
    public SceneObject? Footer;
    public Signal<int> Picked = new();
    public int Slot;

    public Mark Portrait => _Portrait;
    public Mark? Might => _Might;
    public IReadOnlyList<Mark> Stars => _Stars;
    public HeroParts Parts => _Parts;
    public List<object?> Calls { get; } = [];

    [Handler] private void OnPick() => Calls.Add("picked");
    [Handler] private void SetSlot(int slot) => Calls.Add(slot);
}
