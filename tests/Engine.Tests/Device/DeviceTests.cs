/*
 * Checks that a headless device cleans up after itself, that its id outlasts a failed save, and
 * that TerminalWriter keeps control characters from the terminal.
 */
namespace Engine.Tests.Device;

public sealed class DeviceTests : HeadlessTest
{
    [Fact]
    public void A_headless_run_leaves_no_files_behind()
    {
        var device = Engine.Device.Current;
        string id = device.Id, folder = device.DataFolder;
        Assert.Equal(id, device.Id);
        Assert.True(device.FreeSpace > 0);
        Assert.All([device.Platform, device.Model, device.System, device.Processor, device.Language, device.Country], Assert.NotEmpty);
        Host.Dispose();
        Assert.False(Directory.Exists(folder));
        Assert.NotEqual(id, Engine.Device.Current.Id);
        Engine.Device.Reset();
    }

    [Fact]
    public void Printed_text_gives_the_terminal_no_commands()
    {
        using var terminal = new StringWriter { NewLine = "\n" };
        using var writer = new TerminalWriter(terminal);

        // Line feed and tab pass, while the carriage return, the escape and the one-character form
        // of its sequence each become a space.
        writer.WriteLine("two\n\tlines\r\e[2J\u009b2J");

        Assert.Equal("two\n\tlines  [2J 2J\n", $"{terminal}");
    }

    [Fact]
    public void A_device_id_that_cannot_be_saved_lasts_for_the_run()
    {
        var device = Engine.Device.Current;
        // A folder under the file's name makes the save fail; reading the id twice must report
        // that only once.
        Directory.CreateDirectory(Path.Combine(device.DataFolder, "device-id"));
        Assert.Equal(device.Id, device.Id);
        Assert.Single(Errors);
    }
}
