namespace Brask.Pellam;

/// <summary>A task that passes a payload to the listeners of its event.</summary>
public class PayloadScheduledTask : ScheduledTask
{
    public object? Payload { get; set; }

    public override void RunTask() => Broadcast(Payload);
}
