using Brask.Sarvik.UI;

namespace Quann.UI;

/// <summary>A plain window for information about an event.</summary>
public sealed class EventInfoPopupController : WindowController;
