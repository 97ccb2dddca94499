/*
 * Shows the label of one saved party and reports a click with the index that Init gave it. A click
 * doesn't change the button's own look, so the owner calls SetSelected on its buttons after a
 * choice.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Chooses one of the player's saved parties.</summary>
public sealed class MultiplePartyManagementButton : Component
{
    public sealed class Config
    {
        public string Label = "";
        public int Index;

        /// <summary>Gets the <see cref="Index"/>.</summary>
        public Action<int>? OnClick;
    }

    private const string GLOW = "BtnBaseGlow";
    private const string IDLE = "BtnBaseIdle";

    [Stored] private ClipPlayer _Anim = null!;
    [Stored] private ButtonBaseController _Button = null!;

    /// <summary>
    /// The default config has no OnClick, so a click before Init does nothing.
    /// </summary>
    private Config _config = new();

    public void Init(Config config)
    {
        _config = config;
        _Button.SetText(config.Label);
    }

    public void SetSelected(bool isSelected)
    {
        _Button.SetState(isSelected ? ButtonState.SELECTED : ButtonState.ACTIVE);
        _Anim.Stop();
        _Anim.Play(isSelected ? GLOW : IDLE);
    }

    [Handler]
    public void Clicked() => _config.OnClick?.Invoke(_config.Index);
}
