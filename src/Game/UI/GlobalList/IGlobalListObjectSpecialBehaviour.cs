namespace Brask.Sarvik.UI;

/// <summary>An entry that can do more; its screen asks for it.</summary>
public interface IGlobalListObjectSpecialBehaviour : IGlobalListObject
{
    void DoObjectSpecialBehaviour(object? specialConfig);
}
