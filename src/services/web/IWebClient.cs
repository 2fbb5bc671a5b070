namespace Hexhold.Services;

/// <summary>Posts forms over HTTP.</summary>
public interface IWebClient : IDisposable
{
    /// <summary>Posts a multipart form of one text field. A network error or a status from 400 up reports false.</summary>
    void PostForm(string url, string field, string value, Action<bool> onCompleted);
}
