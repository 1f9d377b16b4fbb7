using System.Net;

namespace Shanmen.Server;

/// <summary>Carries requests to the server's own code without a network in between.</summary>
sealed class DirectHandler(RequestDelegate pipeline, IServiceProvider services) : HttpMessageHandler
{
    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var context = new DefaultHttpContext { RequestServices = services, RequestAborted = cancellationToken };
        context.Request.Method = request.Method.Method;
        context.Request.Path = request.RequestUri!.AbsolutePath;
        foreach (var (name, values) in request.Headers) context.Request.Headers[name] = values.ToArray();
        if (request.Content is not null)
        {
            context.Request.Body = await request.Content.ReadAsStreamAsync(cancellationToken);
            context.Request.ContentLength = request.Content.Headers.ContentLength;
        }
        using var answer = new MemoryStream();
        context.Response.Body = answer;
        await pipeline(context);
        return new HttpResponseMessage((HttpStatusCode)context.Response.StatusCode)
        {
            RequestMessage = request,
            Content = new ByteArrayContent(answer.ToArray()),
        };
    }
}
