/*
 * Runs each post on the thread pool and polls its task once a frame, so that the callback runs
 * from Runtime.NextFrame and not on a pool thread. One client, made at the first post, serves all
 * later ones.
 */
namespace Hexhold.Services;

/// <summary>Posts through the framework's HTTP client, and brings the answer back to the main thread.</summary>
public sealed class HttpWebClient : IWebClient
{
    private const int FirstErrorStatus = 400;

    private HttpClient? _client;

    public void PostForm(string url, string field, string value, Action<bool> onCompleted)
    {
        var client = _client ??= new HttpClient();
        ReportWhenDone(Task.Run(() => Post(client, url, field, value)), onCompleted);
    }

    public void Dispose() => _client?.Dispose();

    private static async Task<bool> Post(HttpClient client, string url, string field, string value)
    {
        // The name carries its own quotes because the framework would write it bare.
        using var form = new MultipartFormDataContent { { new StringContent(value), $"\"{field}\"" } };
        using var response = await client.PostAsync(new Uri(url), form);
        return (int)response.StatusCode < FirstErrorStatus;
    }

    private static void ReportWhenDone(Task<bool> post, Action<bool> onCompleted) =>
        Runtime.NextFrame(() =>
        {
            // A failed task reports false; Result is read only after success, so it cannot throw
            // here.
            if (post.IsCompleted)
                onCompleted(post.IsCompletedSuccessfully && post.Result);
            else
                ReportWhenDone(post, onCompleted);
        });
}
