using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The backdrop behind the top popup.</summary>
public interface IPopupBackdrop
{
    /// <param name="target">The image directly under the popup. It replaces the previous one.</param>
    void PrepareToBlur(UILayer layer, Image target);

    /// <summary>Call it again if the backdrop has moved while shown.</summary>
    void BlurBackground();

    void UnBlurBackground();
}
