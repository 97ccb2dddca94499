/*
 * Sends texts, objects and files through CompressionHelper and back, and checks that damage and
 * failed writes are noticed. Objects are compared by identity as well as by content, since shared
 * references have to survive. Files live in a temporary folder that each test instance creates for
 * itself and Dispose deletes.
 */
using Brask.Pellam;

namespace Brask.Tests.Compression;

public sealed class CompressionHelperTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("")]
    [InlineData("Grüße 冒険 🗡")]
    public void Texts_come_back_whole(string text) =>
        Assert.Equal(text, CompressionHelper.DecompressString(CompressionHelper.CompressString(text)));

    [Fact]
    public void Damaged_bytes_fail()
    {
        byte[] whole = CompressionHelper.CompressString("a text that is long enough to be cut");
        // A copy of its own, because the undamaged bytes are needed again for the cut below.
        byte[] changed = [.. whole];
        // A single flipped bit has to be noticed, just as the six missing bytes are.
        changed[^6] ^= 1;

        Assert.Throws<InvalidDataException>(() => CompressionHelper.DecompressString([1, 2, 3]));
        Assert.Throws<InvalidDataException>(() => CompressionHelper.DecompressString(changed));
        Assert.Throws<InvalidDataException>(() => CompressionHelper.DecompressString(whole[..^6]));
    }

    [Fact]
    public void Copies_keep_loops_and_shared_objects()
    {
        var room = new Room { Name = "hall" };
        // The room contains itself, and its way is the same object as its second door; a copy by
        // value would never end or would double the cellar.
        room.Doors.Add(room);
        room.Doors.Add(new Room { Name = "cellar" });
        room.Way = room.Doors[1];

        foreach (var copy in new[]
        {
            CompressionHelper.DeepCopy(room)!,
            CompressionHelper.DecompressObject<Room>(CompressionHelper.CompressObject(room))!,
        })
        {
            Assert.NotSame(room, copy);
            Assert.Same(copy, copy.Doors[0]);
            Assert.Same(copy.Way, copy.Doors[1]);
            Assert.Equal("cellar", copy.Way!.Name);
        }
    }

    [Fact]
    public void A_file_is_replaced_by_its_compressed_form_or_kept()
    {
        string source = Path.Combine(folder, "save.json");
        string packed = Path.Combine(folder, "save.gz");
        File.WriteAllText(source, "saved");

        // The target's folder does not exist, so writing fails and the source must survive.
        Assert.False(CompressionHelper.Compress(source, Path.Combine(folder, "missing", "save.gz")));
        Assert.True(File.Exists(source));

        Assert.True(CompressionHelper.Compress(source, packed));
        Assert.False(File.Exists(source));
        Assert.Equal("saved", CompressionHelper.DecompressString(File.ReadAllBytes(packed)));

        string other = Path.Combine(folder, "other.gz");
        // The source went with the successful call above; this failure must not leave an empty
        // target behind.
        Assert.False(CompressionHelper.Compress(source, other));
        Assert.False(File.Exists(other));
    }

    private sealed class Room
    {
        public string Name = "";
        public List<Room> Doors = [];
        public Room? Way;
    }
}
