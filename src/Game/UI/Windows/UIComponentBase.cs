using Brask.Events;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Whatever shows something: it has the game data and the player's language at hand.</summary>
public abstract class UIComponentBase : Component
{
    private IGamedataProvider? _gamedataProvider;
    private ILocalizationProvider? _localizationProvider;

    protected IGamedataProvider? GamedataProvider => _gamedataProvider ??= ServiceLocator.Get<IGamedataProvider>();

    protected ILocalizationProvider? LocalizationProvider =>
        _localizationProvider ??= ServiceLocator.Get<ILocalizationProvider>();

    /// <returns>The identifier itself as long as there are no texts.</returns>
    protected string LocalizeText(string id) => LocalizationProvider?.Localize(id) ?? id;

    /// <summary>Listens to a game event until this component is destroyed.</summary>
    protected void Listen(string id, Action listener) => ComponentListeners.Listen(this, id, listener);

    protected void Listen(string id, Action<object?> listener) => ComponentListeners.Listen(this, id, listener);

    protected void Listen<T>(string id, Action<T> listener) => ComponentListeners.Listen(this, id, listener);
}
