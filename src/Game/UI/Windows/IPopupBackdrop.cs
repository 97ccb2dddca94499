using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What lies behind the top popup, so that nothing else calls for attention.</summary>
public interface IPopupBackdrop
{
    /// <param name="target">The picture that lies directly under the popup. It takes the place of the one before.</param>
    void PrepareToBlur(UILayer layer, Image target);

    /// <summary>Also when it is up already and has moved.</summary>
    void BlurBackground();

    void UnBlurBackground();
}
