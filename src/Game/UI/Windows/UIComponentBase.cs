using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The base class of UI components, with access to game data and translations.</summary>
public abstract partial class UIComponentBase : Component
{
    private IGamedataProvider? _gamedataProvider;
    private ILocalizationProvider? _localizationProvider;

    protected IGamedataProvider GamedataProvider => _gamedataProvider ??= ServiceLocator.Require<IGamedataProvider>();

    /// <summary>The tables, for screens that open after their download.</summary>
    protected GamedataWrapper Gamedata => GamedataProvider.Gamedata ?? throw new InvalidOperationException("The game data is not loaded yet");

    protected ILocalizationProvider LocalizationProvider =>
        _localizationProvider ??= ServiceLocator.Require<ILocalizationProvider>();

    /// <returns>The identifier itself as long as there are no texts.</returns>
    protected string LocalizeText(string id) => LocalizationProvider.Localize(id);

    /// <summary>Fills the text's placeholders "{0}", "{1}" and so on.</summary>
    protected string LocalizeText(string id, params object?[] args) => LocalizationProvider.Localize(id, args);

    /// <summary>Listens to a game event until this component is destroyed.</summary>
    protected void Listen(string id, Action listener) => ComponentListeners.Listen(this, id, listener);

    protected void Listen(string id, Action<object?> listener) => ComponentListeners.Listen(this, id, listener);

    protected void Listen<T>(string id, Action<T> listener) => ComponentListeners.Listen(this, id, listener);
}
