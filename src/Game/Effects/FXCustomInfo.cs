/// <summary>Base class of per-play information attached to a <see cref="Move"/>.</summary>
public class FXCustomInfo;
