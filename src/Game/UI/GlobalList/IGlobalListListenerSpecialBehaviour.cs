namespace Brask.Sarvik.UI;

/// <summary>A listener that also receives the selected entry's object.</summary>
public interface IGlobalListListenerSpecialBehaviour : IGlobalListListener
{
    void DoListenerSpecialBehaviour(object clickedObject, bool isSelected, int buttonId);
}
