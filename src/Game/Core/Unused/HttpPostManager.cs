using System.Text;

namespace Shanmen.Game;

/// <summary>Posts its text as a form and waits for the answer, at once when it is made. The game itself never waits like that.</summary>
public sealed class HttpPostManager : Component
{
    const string Address = "协商好的Url地址";

    public string json { get; set; } = "";

    protected override void Wake() => App.Log.Error(Post(Address + json, json));

    /// <summary>The answer; one that reports a failure begins with "H".</summary>
    static string Post(string url, string text)
    {
        using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(90) };
        using var request = new HttpRequestMessage(HttpMethod.Post, url)
        {
            Content = new StringContent(text, Encoding.UTF8, "application/x-www-form-urlencoded"),
        };
        request.Headers.Add("paramaters", "no-cache");
        using var answer = client.Send(request);
        using var body = new StreamReader(answer.Content.ReadAsStream(), Encoding.UTF8);
        return (answer.IsSuccessStatusCode ? "" : "H") + body.ReadToEnd();
    }
}
