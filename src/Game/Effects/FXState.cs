public enum FXState
{
    IDLE = 0,
    PLAYING = 1,

    /// <summary>The play length is over; particles or projectiles may still be alive.</summary>
    WAIT_AFTER_PLAYING = 2,
}
