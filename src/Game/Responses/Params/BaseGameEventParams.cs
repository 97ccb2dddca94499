/*
 * Attaches the shared target parameters to every event of GameEventInputter.
 */
namespace Brask.Pellam.FirstResponder;

[InputEvent(typeof(GameEventInputter))]
public sealed class BaseGameEventParams : BaseEventParams;
