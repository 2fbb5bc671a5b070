/*
 * Swaps the game's disk for one that refuses writes in two stages, and checks the message for
 * each. At first new files fail, so the spare copy cannot be renewed; then TakesNothing stops
 * writes to existing files too, and closing the window must warn. Putting the healthy disk back
 * has to end the warnings.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The player learns of what a full disk refuses, and again when closing the window would lose it.</summary>
public sealed class FullDiskJourney : Journey
{
    private readonly FullDisk _disk = new();

    public override string Name => "full-disk";

    protected override Action[] Launches => [Play];

    private void Play()
    {
        StartOnMap();
        ExpectError("The spare copy cannot be renewed");
        ExpectError("Nothing can be saved");
        var healthy = Disk.Current;
        Disk.Current = _disk;

        // A changed amount gives the game something new to save.
        GameManager.User.money = 1;
        WaitSeconds(181);
        Runtime.PassPaused(600);
        ReadMessage("Unspared");

        _disk.TakesNothing = true;
        GameManager.User.money = 2;
        WaitSeconds(5);
        ReadMessage("Failing");
        Runtime.PassPaused(3600);
        CloseTwice();
        // After this wait the reminder is due again, so the second CloseTwice expects the same
        // warning as the first.
        WaitSeconds(61);
        CloseTwice();

        Disk.Current = healthy;
        WaitSeconds(2);
        Assert.False(SaveFiles.WarnBeforeQuitting());
    }

    /// <summary>The first attempt only brings the reminder.</summary>
    private static void CloseTwice()
    {
        Assert.True(SaveFiles.WarnBeforeQuitting());
        ReadMessage("Failing");
        Assert.False(SaveFiles.WarnBeforeQuitting());
    }

    /// <summary>
    /// Closes the message as well, so that the next call cannot mistake an old popup for a new one.
    /// </summary>
    private static void ReadMessage(string what)
    {
        WaitUntil(() => IsShown("PopupNoInternet"), $"the message {what}", 3);
        Assert.Equal(Texts.Get($"Popup.Saves.{what}.Title"), TextOf("PopupNoInternet/Ribbon"));
        WaitSeconds(0.5f);
        Picture(what);
        Click("PopupNoInternet/Ok");
        WaitUntil(() => !IsShown("PopupNoInternet"), "the message to close", 2);
    }

    /// <summary>Has no room for new files, though those that are there can still be written.</summary>
    private sealed class FullDisk : Disk
    {
        private const int NoSpaceLeft = 28;

        public bool TakesNothing { get; set; }

        /// <summary>
        /// FileMode.Create fails in both stages. Opening an existing file for writing with another
        /// mode passes until TakesNothing is set, and reading it still works after that.
        /// </summary>
        public override FileStream Open(string path, FileMode mode, FileAccess access) =>
            mode == FileMode.Create || (TakesNothing && access != FileAccess.Read)
                ? throw new IOException("No space left on device", NoSpaceLeft)
                : base.Open(path, mode, access);
    }
}
