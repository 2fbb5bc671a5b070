/*
 * Brings the social network's name and picture into the profile model and keeps the picture in the
 * preferences. UpdateProfileFromFacebook asks for the name, then the picture, and calls back when
 * both are settled. Ask turns each reply into a text or null, and null leaves the present value
 * alone. StorePicture and LoadPicture are the two halves of one format, the latter run from the
 * constructor.
 */
using System.Text.Json;

namespace Hexhold.Backend;

public sealed partial class ProfileController
{
    private const string key_AvatarSprite = "f84e85fdf0e6eeaf3e3f1bac2152ef2a";

    private static ISocialNetwork SocialNetwork => GameStart.Services.Social;

    private static string GraphApiPrefix => $"{AppSettings.Current.socialGraphAddress}{SocialNetwork.GraphApiVersion}/";

    /// <summary>
    /// The player's own picture needs both a Facebook login and a token; otherwise the default
    /// address is published.
    /// </summary>
    private static string PictureAddress =>
        PlayFabWrapper.EstablishedLoginType.Value == LoginType.Facebook && SocialNetwork.CurrentToken is { } token
            ? $"{GraphApiPrefix}{token.UserId}/picture?type=normal"
            : AppSettings.Current.defaultAvatarAddress;

    /// <summary>Takes the social name and picture, and calls back once; what cannot be fetched stays as it is.</summary>
    public void UpdateProfileFromFacebook(Action<string, Sprite?> callback) =>
        Ask(
            "/me?fields=first_name,last_name",
            json => $"{json.Text("first_name")} {json.Text("last_name")}".Trim().NullIfEmpty(),
            name =>
            {
                // Setting the name also stores and uploads it, through the subscription made in
                // the constructor. A custom name stays, though the callback still gets the fetched
                // one.
                if (name != null && !IsUsernameCustom)
                    Model.Username.Value = name;
                UpdatePicture(() => callback(name ?? Model.Username.Value, Model.Avatar.Value));
            }
        );

    /// <summary>Asks the social graph for one text; null when the request fails or its answer makes no sense.</summary>
    private static void Ask(string path, Func<JsonElement, string?> read, Action<string?> onAnswer) =>
        SocialNetwork.Query(
            path,
            json =>
            {
                string? answer = null;
                try
                {
                    using var document = JsonDocument.Parse(json ?? "");
                    answer = read(document.RootElement);
                }
                catch (Exception e) when (JsonAnswer.IsMalformed(e))
                {
                    Log.Warning($"{LogPrefix}No usable answer to {path}");
                }
                // Called outside the try, so that an exception from the receiver is not taken for
                // a malformed answer.
                onAnswer(answer);
            }
        );

    /// <summary>Empty for a user who has only the silhouette.</summary>
    private static string ReadPictureAddress(JsonElement json)
    {
        var data = json.GetProperty("data");
        return data.GetProperty("is_silhouette").GetBoolean() ? "" : data.Text("url");
    }

    private static Sprite ToSprite(SocialPicture picture)
    {
        var texture = new PixelTexture(picture.Width, picture.Height);
        picture.Pixels.CopyTo(texture.Pixels, 0);
        texture.Apply();
        return Sprite.FromTexture(texture);
    }

    private void UpdatePicture(Action onDone) =>
        Ask(
            "/me/picture?redirect=false&type=large",
            ReadPictureAddress,
            address =>
            {
                if (address is { Length: > 0 })
                {
                    SocialNetwork.DownloadPicture(
                        address,
                        picture =>
                        {
                            if (picture != null)
                                StorePicture(picture);
                            // Runs even when the download gave nothing, since
                            // UpdateProfileFromFacebook's callback waits for it.
                            onDone();
                        }
                    );
                    return;
                }
                // Null means there was no usable answer, so the picture stays. Non-null here means
                // a silhouette, so the old picture goes from both model and preferences.
                if (address != null)
                {
                    Model.Avatar.Value = null;
                    Prefs.DeleteKey(key_AvatarSprite);
                }
                onDone();
            }
        );

    private void StorePicture(SocialPicture picture)
    {
        Model.Avatar.Value = ToSprite(picture);
        Prefs.SetString(key_AvatarSprite, Convert.ToBase64String(BinaryForms.Write(picture)));
    }

    /// <summary>
    /// Stored text that is not valid Base64 throws here; Load, which runs this, catches what counts
    /// as damage.
    /// </summary>
    private void LoadPicture(string stored) =>
        Model.Avatar.Value = ToSprite(BinaryForms.ReadPicture(Convert.FromBase64String(stored)));
}
