/*
 * Attaches the shared target parameters to every event of SimEventInputter.
 */
namespace Brask.Pellam.FirstResponder;

[InputEvent(typeof(SimEventInputter))]
public sealed class BaseSimEventParams : BaseEventParams;
