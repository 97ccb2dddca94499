using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A surface behind the battle HUD that passes its pointer events to listeners, in the order in which they were added.</summary>
public sealed class InputLayerController : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    public interface IInputLayerListener
    {
        void OnPointerDown(PointerEvent e);

        void OnPointerUp(PointerEvent e);

        void OnBeginDrag(PointerEvent e);

        void OnDrag(PointerEvent e);

        void OnEndDrag(PointerEvent e);
    }

    private readonly List<IInputLayerListener> _inputListeners = [];

    public void AddListener(IInputLayerListener listener) => _inputListeners.Add(listener);

    public void RemoveListener(IInputLayerListener listener) => _inputListeners.Remove(listener);

    public void OnPointerDown(PointerEvent e) => Relay(e, static (listener, e) => listener.OnPointerDown(e));

    public void OnPointerUp(PointerEvent e) => Relay(e, static (listener, e) => listener.OnPointerUp(e));

    public void OnBeginDrag(PointerEvent e) => Relay(e, static (listener, e) => listener.OnBeginDrag(e));

    public void OnDrag(PointerEvent e) => Relay(e, static (listener, e) => listener.OnDrag(e));

    public void OnEndDrag(PointerEvent e) => Relay(e, static (listener, e) => listener.OnEndDrag(e));

    private void Relay(PointerEvent e, Action<IInputLayerListener, PointerEvent> send)
    {
        // By index: a listener may add or remove listeners.
        for (int i = 0; i < _inputListeners.Count; i++)
            send(_inputListeners[i], e);
    }
}
