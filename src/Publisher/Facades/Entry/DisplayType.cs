namespace ZorvSDK.Base;

/// <summary>The layout of the agreement screen.</summary>
public enum DisplayType
{
    Style1 = 1,
    Style2,
    Style3,
    Style4,
    Style5,
    Style6,
}
