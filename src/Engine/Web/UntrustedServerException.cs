using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Velmora.Engine;

/// <summary>A server has shown a certificate that is not trusted. The connection was closed before any request.</summary>
public sealed class UntrustedServerException(X509Certificate? shown) : AuthenticationException(
    $"The server shows an unknown certificate, {shown?.GetCertHashString(HashAlgorithmName.SHA256)}");
