namespace Brask.Sarvik.UI;

/// <summary>Also hears which entry shows it.</summary>
public interface IGlobalListListenerSpecialBehaviour : IGlobalListListener
{
    void DoListenerSpecialBehaviour(object clickedObject, bool isSelected, int buttonId);
}
