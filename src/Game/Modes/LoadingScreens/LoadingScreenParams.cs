namespace Brask.Sarvik;

/// <param name="templatePath">The window, as the window manager opens it.</param>
/// <param name="image">The full path of a picture file; empty: the window's own picture.</param>
public sealed record LoadingScreenParams(string templatePath = "", string image = "");
