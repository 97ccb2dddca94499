namespace Brask.Sarvik.UI;

/// <summary>The page on which members help each other. Its lists work by themselves.</summary>
public sealed class GuildHelpTab : GuildTabViewCell;
