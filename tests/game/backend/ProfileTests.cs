/*
 * Checks that the player's name, picture and frame survive restarts, a failing backend and updates
 * from the social network. Start is called again to see what was really stored, and Profile.Model
 * holds the values that the game shows. The social answers come from ScriptedSocialNetwork, whose
 * properties the tests change between updates.
 */
namespace Hexhold.Tests.Backend;

public sealed class ProfileTests : StartedGameTest
{
    [Theory]
    [InlineData("intact")]
    [InlineData("unreachable")]
    [InlineData("damaged")]
    public void AChosenFrameOutlastsARestartWhateverBecameOfTheBackend(string backend)
    {
        Start();
        var frame = new ItemBase { info = { ID = 3001, group = ItemGroup.Frames } };
        ProfileEvents.OnAvatarChange.Send(frame);
        Step(2);
        // The chosen frame goes to the backend as the last part of the avatar's address.
        Assert.EndsWith("&2000&3001", Backend.Requests.OfType<UpdateAvatarUrlRequest>().Last().ImageUrl);
        Quit();

        if (backend != "intact")
            ExpectError(backend == "damaged" ? "Damaged file set aside: backend.db" : backend);
        // The spare save is deleted along with the damage to the backend's file, so the frame
        // cannot come from either.
        if (backend == "damaged")
        {
            File.WriteAllText(Path.Combine(DataDirectory, LocalBackend.FileName), new string('x', 5000));
            File.Delete(Path.Combine(DataDirectory, SaveVault.SpareName));
        }
        Start(() =>
            Backend.AnswerFunction(
                backend == "unreachable" ? "getProfileAvatarAndFrame" : "",
                null,
                new(backend, "", [])
            )
        );

        // The player is told of the damage first.
        PopupManager.CloseAll();
        Seconds(1);
        // The game must reach the world scene as well, so neither failure may block the start.
        Assert.Equal((WorldScene.Name, 3001), (Scenes.ActiveName, Profile.Model.FrameId.Value));
    }

    [Fact]
    public void ANameThatThePlayerConfirmedIsNotReplacedByTheSocialOne()
    {
        Start();
        var name = Profile.Model.Username.Value;
        // The name is the same as before; confirming it is what protects it from the social login.
        Profile.SetCustomUsername(name);
        Start();
        LoginSocial();
        Assert.Equal(name, Profile.Model.Username.Value);
    }

    [Fact]
    public void ASocialPictureIsKeptUntilTheNetworkShowsASilhouette()
    {
        Start();
        Update();
        Start();
        Assert.Equal(
            ("Ada Stone", new Vector2(1, 2)),
            (Profile.Model.Username.Value, Profile.Model.Avatar.Value?.Size)
        );

        // The network still names a picture but its download fails, and after that both queries
        // fail. Neither says that the picture is gone, so it is kept.
        Social.Picture = null;
        Update();
        Social.NameAnswer = Social.PictureAnswer = null;
        Update();
        Assert.Equal(
            ("Ada Stone", new Vector2(1, 2)),
            (Profile.Model.Username.Value, Profile.Model.Avatar.Value?.Size)
        );

        // Only this answer says that the user has no picture, so it is removed, and the restart
        // shows that it stays so.
        Social.PictureAnswer = """{"data":{"is_silhouette":true}}""";
        Update();
        Start();
        Assert.Null(Profile.Model.Avatar.Value);

        static void Update()
        {
            var callbacks = 0;
            Profile.UpdateProfileFromFacebook((_, _) => callbacks++);
            // No frame passes in between, so the callback runs within the call, and just once even
            // when a query or download fails.
            Assert.Equal(1, callbacks);
        }
    }
}
