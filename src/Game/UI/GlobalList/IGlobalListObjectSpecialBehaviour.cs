namespace Brask.Sarvik.UI;

/// <summary>An entry with an extra action that its screen can trigger.</summary>
public interface IGlobalListObjectSpecialBehaviour : IGlobalListObject
{
    void DoObjectSpecialBehaviour(object? specialConfig);
}
