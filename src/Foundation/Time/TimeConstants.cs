namespace Brask;

public static class TimeConstants
{
    public const int SECONDS_IN_DAY = 86400;
    public const int SECONDS_IN_HOUR = 3600;
    public const int DAYS_IN_WEEK = 7;
}
